export type Discounts = {
  pwdDiscount?: { id?: string };
  seniorDiscount?: { id?: string };
  promoDiscount?: { promoCode?: string };
  /** The card: some promo codes belong to a bank. */
  tokenId?: string;
};

/** What is paid for. Each area that sells something finds its own. */
export type Order = {
  id: string;
  transactionId: string;
  serviceType: string;
  /** What is due with these discounts, in pesos. */
  price: (discounts: Discounts) => number;
  isPaid: () => boolean;
  /** Called once, with the payment that paid it. */
  pay: (paymentId: string) => void;
};

type Finder = (id: string, number: string) => Order | undefined;

const finders: Finder[] = [];

/** Lets payments find an area's orders by their ids, each for its own owner. */
export const sells = (finder: Finder) => void finders.push(finder);

export function findOrder(id: string, number: string): Order | undefined {
  for (const finder of finders) {
    const order = finder(id, number);
    if (order) return order;
  }
  return undefined;
}
