import type { PickedFile } from './picked-file';

/** The page can read the file under this address for as long as it is open. */
export const pickedFile = (file: File): PickedFile => ({
  uri: URL.createObjectURL(file),
  name: file.name,
  size: file.size,
});

/** Opens the browser's own picker, which it allows only right after the user has pressed something. */
export function pickFiles(
  options: Partial<Pick<HTMLInputElement, 'accept' | 'multiple' | 'capture'>>,
): Promise<PickedFile[]> {
  return new Promise((resolve) => {
    const input = Object.assign(document.createElement('input'), {
      type: 'file',
      hidden: true,
      ...options,
    });
    const settle = () => {
      input.remove();
      resolve(Array.from(input.files ?? [], pickedFile));
    };
    input.addEventListener('change', settle);
    input.addEventListener('cancel', settle);
    document.body.append(input);
    input.click();
  });
}
