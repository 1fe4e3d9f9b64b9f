import { account } from './account';
import { app } from './app';
import type { Area } from './area';

export const areas: Area[] = [app, account];
