import { Fragment } from 'react';
export const SheetProvider = Fragment;
