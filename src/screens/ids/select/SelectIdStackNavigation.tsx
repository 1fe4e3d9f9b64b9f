import { createStack } from '../../../navigation/createStack';
import { selectIdScreens, type SelectIdScreens } from '../routes';

/** Where a plan's checkout gets an ID for its discount. */
export const SelectIdStackNavigation = createStack<SelectIdScreens>(selectIdScreens);
