/*
 * Reads two kinds of GraphQL input, a calendar day and an uploaded file. Variables and literals of
 * each scalar end in one parse function, which throws a GraphQLError for what it can't take.
 * calendarDate reports failure as undefined instead, so it also serves code that wants no
 * exception.
 */
import { GraphQLError, GraphQLScalarType, Kind } from 'graphql';

/** The calendar day in the Philippines, as "YYYY-MM-DD", of a date or date-time text; nothing for anything else. */
export function calendarDate(value: unknown): string | undefined {
  if (typeof value !== 'string') return undefined;
  const american = /^(\d{1,2})-(\d{2})-(\d{4})$/.exec(value);
  // Month first: "3-07-2024" becomes "2024-03-07".
  const text = american ? `${american[3]}-${american[1].padStart(2, '0')}-${american[2]}` : value;
  if (/^\d{4}-\d{2}-\d{2}$/.test(text)) {
    const date = new Date(`${text}T00:00:00Z`);
    // The way back to text refuses days that don't exist: 30 February fails to parse or rolls into
    // March, and neither starts with the text.
    return !Number.isNaN(date.getTime()) && date.toISOString().startsWith(text) ? text : undefined;
  }
  const moment = /^\d{4}-\d{2}-\d{2}T/.test(text) ? Date.parse(text) : NaN;
  return Number.isNaN(moment) ? undefined : dayInManila(moment);
}

/**
 * The clock there is eight hours ahead all year, so 17:00Z on 1 May gives 2 May.
 */
export const dayInManila = (moment: number): string => new Date(moment + 8 * 3_600_000).toISOString().slice(0, 10);

function parseDate(value: unknown): string {
  const date = calendarDate(value);
  if (!date) throw new GraphQLError(`${JSON.stringify(value)} is not a date.`);
  return date;
}

/** A file of a multipart request. */
export type UploadedFile = { name: string; type: string; size: number; arrayBuffer: () => Promise<ArrayBuffer> };

function parseUpload(value: unknown): UploadedFile {
  if (typeof value === 'object' && value !== null && 'arrayBuffer' in value) return value as UploadedFile;
  throw new GraphQLError('A file must be sent as a part of a multipart request.');
}

export const scalars = {
  Date: new GraphQLScalarType({
    name: 'Date',
    parseValue: parseDate,
    parseLiteral: (node) => parseDate(node.kind === Kind.STRING ? node.value : undefined),
  }),
  Upload: new GraphQLScalarType({ name: 'Upload', parseValue: parseUpload, parseLiteral: () => parseUpload(undefined) }),
};
