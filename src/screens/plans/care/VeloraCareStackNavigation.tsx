import { createStack } from '../../../navigation/createStack';
import { careScreens, type CareScreens } from '../routes';

/** A week of consultations as one package. */
export const VeloraCareStackNavigation = createStack<CareScreens>(careScreens);
