/** Phones have the faces from their installation. */
export function loadFonts(): void {}
