const settings =
  '?needancestor&skipMediaPermissionPrompt&precallReview=off&moreButton=off&logo=off&topToolbar=off&floatSelf&chat=off&screenshare=off&minimal&skipMediaPermissionPrompt';

/** The room's page as the app shows it. What would change the address is encoded in the name, all else stands as it is. */
export function roomAddress(roomUrl: string, name: string | null | undefined): string {
  const shown = name?.replace(/[%&#+]/g, encodeURIComponent);
  return roomUrl + settings + (shown ? `&displayName=<${shown}>` : '');
}
