import { account } from './auth';
import { app } from './shell';
import type { Area } from './area';
import { doctors } from './doctors';
import { pharmacy } from './pharmacy';
import { places } from './places';
import { plans } from './plans';
import { support } from './support';

export const areas: Area[] = [app, account, plans, doctors, places, pharmacy, support];
