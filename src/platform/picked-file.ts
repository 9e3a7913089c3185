/** A copy of what the user has picked. */
export type PickedFile = {
  uri: string;
  name: string;
  /** In bytes, where only the browser's picker knows it. */
  size?: number;
};
