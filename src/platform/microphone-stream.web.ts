/** Asks for the microphone, if need be. Null when it is refused. */
export async function openMicrophoneStream(): Promise<MediaStream | null> {
  try {
    return await navigator.mediaDevices.getUserMedia({ audio: { channelCount: 1 } });
  } catch (error) {
    if (error instanceof DOMException && error.name === 'NotAllowedError') return null;
    throw error;
  }
}

export function closeMicrophoneStream(stream: MediaStream): void {
  for (const track of stream.getTracks()) track.stop();
}

export async function requestMicrophone(): Promise<boolean> {
  const stream = await openMicrophoneStream();
  if (stream) closeMicrophoneStream(stream);
  return stream !== null;
}
