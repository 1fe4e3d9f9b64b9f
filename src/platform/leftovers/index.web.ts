/** A browser's own cache serves development only. */
export async function clearLeftovers(): Promise<void> {}
