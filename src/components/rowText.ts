/** Only a browser needs a style for it: by themselves phones give a text in a row the width that it wants. */
export const rowText = undefined;
