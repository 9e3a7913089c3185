import { endStream } from './media-stream.web';

/** Asks for the microphone, if need be. Null when it is refused. */
export async function openMicrophoneStream(): Promise<MediaStream | null> {
  try {
    return await navigator.mediaDevices.getUserMedia({ audio: { channelCount: 1 } });
  } catch (error) {
    if (error instanceof DOMException && error.name === 'NotAllowedError') return null;
    throw error;
  }
}

export async function requestMicrophone(): Promise<boolean> {
  const stream = await openMicrophoneStream();
  if (stream) endStream(stream);
  return stream !== null;
}
