/** Lets go of the camera or the microphone behind it. */
export function endStream(stream: MediaStream): void {
  for (const track of stream.getTracks()) track.stop();
}
