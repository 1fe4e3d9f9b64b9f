/*
 * Keeps a state that starts as active and changes only through `phone.appState`.
 */
import { listeners, phone } from '../phone.web';

const changes = listeners<string>();
let current = 'active';

phone.appState = (state: 'active' | 'background') => {
  // Set before the listeners hear of it, so `isActive` already gives them the new state.
  current = state;
  changes.emit(state);
};

export const appState = {
  isActive: () => current === 'active',
  onChange: changes.add,
};
