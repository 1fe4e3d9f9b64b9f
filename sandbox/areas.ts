import { activityLists } from './activity';
import { account } from './auth';
import { app } from './shell';
import type { Area } from './area';
import { booking } from './booking';
import { dependents } from './dependents';
import { doctors } from './doctors';
import { legacyAccounts } from './legacy';
import { orders } from './orders';
import { payments } from './payments';
import { pharmacy } from './pharmacy';
import { places } from './places';
import { plans } from './plans';
import { records } from './records';
import { savedIdCards } from './savedIds';
import { globalSearch } from './search';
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
