/** Comes with the plans that can be bought. */
export const UpsellCard = () => null;
