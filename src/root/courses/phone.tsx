import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { useAction } from '../../components/useAction';
import { showAlert } from '../../platform/alert';
import { useRequest } from '../../screens/booking/complaint/useRequest';
import { useConsultationPayment } from '../../screens/checkout/useConsultationPayment';
import { usePlaceOrder } from '../../screens/pharmaCheckout/usePlaceOrder';
import type { CheckoutParams } from '../../services/consultations/checkoutParams';
import { Reservation } from '../../services/consultations/reservation';
import { readEvent } from '../../services/consultations/standing';
import { CheckoutStore } from '../../stores/CheckoutStore';
import { LocationStore } from '../../stores/LocationStore';
import { type PaymentMethod, PaymentStore } from '../../stores/PaymentStore';
import { QuestionStore } from '../../stores/QuestionStore';
import { emptyUserStores } from '../../stores/userStore';
import { cartLine, priceOf, type Wish } from './backend';

type Checkout = { stage: string; gone?: unknown; pay: () => Promise<void>; chooseAgain: () => void };
type Page = { id: string; payment: { stage: string }; handleWebViewCheckout: () => void; onBack: () => void };
export type Question = { text: string; answers: readonly string[]; say: (answer: string) => void };
type Choose = (question: Question) => string;

/** Time goes on for the app and the backend alike. */
export const pass = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)));

/** The app in somebody's hand: its real checkouts and the real way to them, without their looks. */
export function createPhone(wish: Wish) {
  let checkout: { current: Checkout } | undefined;
  let shown: Partial<Wish> = wish;
  /** A wallet's, above the checkout. */
  let page: Page | undefined;
  let alert: Question | undefined;
  /** To the checkout of a consultation. */
  let way: CheckoutParams | undefined;
  let isAtReceipt = false;
  let closers: (() => void)[] = [];
  let redraw = () => {};

  const navigation = {
    isFocused: () => true,
    addListener: () => () => undefined,
    reset: () => void (isAtReceipt = true),
    navigate: (name: string, params: CheckoutParams) => void (name === 'Checkout' && (way = params)),
    dispatch({ payload: { params } }: { payload: { params: Page } }) {
      const id = PaymentStore.store.checkoutUrl;
      if (id) page = { ...params, id };
      // The card's owner confirms at once.
      else params.handleWebViewCheckout();
    },
  };

  function open<Result>(hook: () => Result): { current: Result } {
    const { result, rerender, unmount } = renderHook(hook, { wrapper: ({ children }: PropsWithChildren) => <NavigationContext value={navigation as never}>{children}</NavigationContext> });
    closers.push(unmount);
    redraw = () => rerender({});
    return result;
  }

  function close() {
    closers.forEach((unmount) => unmount());
    closers = [];
    page = checkout = alert = way = undefined;
  }

  function openMedicines() {
    LocationStore.setDefaultLocation({ longitude: 121, latitude: 14.5 });
    CheckoutStore.setItemIds([(wish as { line: string }).line]);
    checkout = open(() => {
      const { address, line } = wish as { address: string; line: string };
      CheckoutStore.setAddressId(address);
      const priced = { items: [{ items: [cartLine(line)] }], amountToPay: priceOf(wish), selectedAddress: { _id: address, fullAddress: address } };
      return usePlaceOrder({ priced, buyer: {} } as never, undefined, async () => priced as never);
    });
  }

  async function openConsultation(params: CheckoutParams) {
    const event = await readEvent(params.eventId);
    const total = priceOf({ ...wish, service: params.service.type! } as Wish);
    const price = { total, askAgain: async () => ({ data: { consultationOrderSummary: { totalPayment: total } } }), card: null, voucher: null, canPay: true };
    checkout = open(() => useConsultationPayment(params, event, price as never));
  }

  /** Fills the form in and sends it: it leads to the checkout, or to a question. */
  function request({ service, roomCode, schedule, patient, reason }: Extract<Wish, { service: string }>) {
    const written = { userId: patient, reason, attachments: undefined, medicalCertificate: false };
    const form = open(() => {
      const { send } = useRequest({ service: { type: service }, roomCode, schedule, doctorId: 'doctor' } as never);
      return useAction(() => send(written), { spinner: false, onFailure: () => undefined });
    });
    act(() => void form.current.run());
  }

  jest.mocked(showAlert).mockImplementation(({ title, message, buttons = [] }) => {
    if (buttons.length < 2) return;
    const say = (answer: string) => {
      alert = undefined;
      buttons.find(({ text }) => text === answer)?.onPress?.();
    };
    alert = { text: `${title}. ${message}`, answers: buttons.map(({ text }) => text), say };
  });

  function question(): Question | undefined {
    const asked = QuestionStore.store.open;
    return asked ? { text: `${asked.title}. ${asked.message}`, answers: asked.answers, say: QuestionStore.answer } : alert;
  }

  /** Answers whatever the app asks, and gives the last question. */
  async function goOn(choose: Choose): Promise<Question | undefined> {
    let last: Question | undefined;
    await pass(0);
    let count = 0;
    for (let asked = question(); asked; asked = question()) {
      if ((count += 1) > 9) throw new Error(`Asked again and again: ${asked.text}`);
      last = asked;
      asked.say(choose(asked));
      await pass(0);
    }
    return last;
  }

  async function goBack() {
    page?.onBack();
    page = undefined;
    await pass(0);
    if (checkout && checkout.current.stage !== 'idle') act(checkout.current.chooseAgain);
    await pass(0);
  }

  return {
    /** What the checkout says that is bought. */
    shown: () => shown,
    isAsked: () => question() !== undefined,
    /** The payment whose page shows. */
    page: () => (page?.payment.stage === 'person' ? page.id : undefined),
    isWaiting: () => ['earlier', 'started', 'gateway', 'unknown'].includes(checkout?.current.stage ?? ''),
    /** The person reads that it is bought, or that there is nothing left to buy. */
    isOver: () => isAtReceipt || checkout?.current.stage === 'paid' || checkout?.current.gone !== undefined,
    /** From wherever the person is: to the checkout, by its form where there is one, and there on "Pay". */
    async pay(method: PaymentMethod, choose: Choose) {
      // Nobody gets past a question.
      if (question()) return void (await goOn(choose));
      await goBack();
      if (!checkout && 'service' in wish) {
        close();
        request(wish);
        const asked = await goOn(choose);
        if (way) {
          // Only a question may lead to what was written before.
          shown = asked ? { service: way.service.type!, reason: way.chiefComplaint } : wish;
          await openConsultation(way);
        }
      } else if (!checkout) openMedicines();
      await pass(0);
      if (!checkout || isAtReceipt) return;
      act(() => (method === 'CARD' ? PaymentStore.setTokenizedCard({ tokenId: 'card', maskedCardNumber: '411111XXXXXX1111' }) : PaymentStore.setPaymentMethod(method)));
      act(() => void checkout?.current.pay());
      await goOn(choose);
    },
    /** On the checkout of medicines, or back in the form of a consultation. */
    async correct(news: Partial<Wish>) {
      await goBack();
      // Another line comes from the cart.
      if ('service' in wish || 'line' in news) close();
      // Whoever is on duty isn't kept for somebody who looks at another service.
      if ('service' in news && Reservation.store.held) Reservation.forget(Reservation.store.held.eventId);
      wish = { ...wish, ...news } as Wish;
      if ('service' in wish) return;
      shown = wish;
      redraw();
    },
    restart() {
      close();
      emptyUserStores();
    },
    close,
  };
}
