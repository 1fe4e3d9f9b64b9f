export const isWebAddress = (address: string): boolean => /^https?:\/\//i.test(address);

/** Pages, the stores, mails and calls: what others may have opened on a phone. */
export const isHarmless = (address: string): boolean => /^(https?:\/\/|market:|itms-apps:|mailto:|tel:)/i.test(address);
