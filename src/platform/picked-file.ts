/** A copy of what the user has picked. */
export type PickedFile = {
  uri: string;
  name: string;
  /** In bytes, where the phone's file system can't tell. */
  size?: number;
};
