/** Would ask guests to register. Nobody uses the app as a guest. */
export const RegisterBanner = (_: { isVisible: boolean; onModalClose: () => void }) => null;
