import type { NavigationAction, NavigationState, ParamListBase, PartialState, Router, StackNavigationState } from '@react-navigation/native';

import { roomIndex } from './rooms';

type StackState = StackNavigationState<ParamListBase>;
type Routes = PartialState<NavigationState>['routes'];

const homes = ['Dashboard', 'Splash'];
/** Where flows of signed-in people end. Whoever signs out leaves the room, too. */
const ends = [...homes, 'TransactionSuccess', 'ConsultSuccess'];

const backTo = (state: StackState, index: number): StackState => ({ ...state, index, routes: state.routes.slice(0, index + 1) });

/**
 * Going to a route that already lies in the stack returns to it and closes what lies above: but never a room that somebody
 * is in. For pages above one, home is the room.
 */
export const stackRouter = <Action extends NavigationAction>(original: Router<StackState, Action>): Partial<typeof original> => ({
  getStateForAction(state, action, options) {
    const room = roomIndex(state);
    const isCovered = room >= 0 && room < state.index;
    if (action.type === 'NAVIGATE') {
      const { name } = action.payload as { name: string };
      if (isCovered && homes.includes(name)) return backTo(state, room);
      const pop = state.routes.findLastIndex((route) => route.name === name) >= room;
      return original.getStateForAction(state, { ...action, payload: { ...action.payload, pop } }, options);
    }
    if (action.type === 'RESET' && isCovered) {
      const { routes } = action.payload as { routes: Routes };
      if (ends.includes(routes[0].name)) {
        const above = homes.includes(routes[0].name) ? routes.slice(1) : routes;
        const kept = [...state.routes.slice(0, room + 1), ...above];
        return original.getStateForAction(state, { ...action, payload: { ...state, index: kept.length - 1, routes: kept } }, options);
      }
    }
    return original.getStateForAction(state, action, options);
  },
  getStateForRouteFocus(state, key) {
    const room = roomIndex(state);
    const isBelow = state.routes.findIndex((route) => route.key === key) < room;
    return isBelow ? backTo(state, room) : original.getStateForRouteFocus(state, key);
  },
});
