/*
 * Checks and trims what the ID form holds, before it is sent.
 */
import { zodResolver } from '@hookform/resolvers/zod';
import { z } from 'zod';

import type { IdType } from '../../../components/ids/idTypes';

/**
 * Trimming comes before measuring: three spaces count as missing, and 40 letters with a space
 * behind them still pass.
 */
const text = (label: string) => z.string().trim().min(1, `${label} is required`).max(40, `${label} must be at most 40 characters`);

export const idSchema = z.object({
  idtype: z.enum(['pwd_id', 'sc_id', 'health_id', 'company_id'] satisfies IdType[], 'ID type is required'),
  title: text('Title'),
  number: text('Number'),
  dateExpiration: z.string(),
});

/**
 * A type not chosen yet is an empty text, which parsing refuses.
 */
export type IdInput = Omit<z.input<typeof idSchema>, 'idtype'> & { idtype: IdType | '' };
export type IdValues = z.output<typeof idSchema>;

export const idResolver = zodResolver(idSchema as z.ZodType<IdValues, IdInput>);
