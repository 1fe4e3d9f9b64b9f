import { account } from './account';
import { app } from './app';
import type { Area } from './area';
import { doctors } from './doctors';
import { plans } from './plans';

export const areas: Area[] = [app, account, plans, doctors];
