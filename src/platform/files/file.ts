/** A file that a request can carry: where it lies, its name and its MIME type, which a bare "image" is not. */
export type LocalFile = { uri: string; name: string; type: `${string}/${string}` };
