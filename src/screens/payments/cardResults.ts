import { cardSuccess, LinkResultFailedLogo, LinkResultSuccessLogo } from '../../assets/images/images';

/** How the forms that add a card end. */
export const cardResults = {
  added: {
    title: 'Card successfully added',
    desc: 'Thank you for adding your card. You may now select this as one of your saved payment methods for future transactions.',
    buttonText: 'Okay',
    image: LinkResultSuccessLogo,
  },
  failed: {
    title: 'Card adding failed',
    desc: 'There was a problem encountered when we tried to add your card. Kindly double check the details entered for any possible errors and try again.',
    buttonText: 'Okay',
    image: LinkResultFailedLogo,
  },
  addedForPlans: {
    title: 'Card Successfully added',
    desc: 'Thank you for adding your card. You may now select this as one of your saved payment options for future transactions.',
    buttonText: 'Okay',
    image: cardSuccess,
  },
};
