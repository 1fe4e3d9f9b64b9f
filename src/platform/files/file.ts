/** A file as phones describe it: where it lies, its name and its media type. */
export type LocalFile = { uri: string; name: string; type: string };
