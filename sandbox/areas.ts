/*
 * Gathers the sandbox's areas into one list under a common type. An entry must bring at least a
 * folder and a `seed` function; resolvers, routes, sockets and the other members of `Area` are
 * optional, so small areas can leave them out.
 */
import { activityLists } from './activity';
import type { Area } from './area';
import { account } from './auth';
import { booking } from './booking';
import { doctors } from './doctors';
import { savedIdCards } from './ids';
import { legacyAccounts } from './legacy';
import { orders } from './orders';
import { payments } from './payments';
import { pharmacy } from './pharmacy';
import { places } from './places';
import { plans } from './plans';
import { records } from './records';
import { dependents } from './records/dependents';
import { globalSearch } from './search';
import { app } from './shell';
import { support } from './support';

export const areas: Area[] = [
  app,
  account,
  legacyAccounts,
  plans,
  doctors,
  places,
  pharmacy,
  payments,
  dependents,
  booking,
  records,
  orders,
  activityLists,
  savedIdCards,
  support,
  globalSearch,
];
