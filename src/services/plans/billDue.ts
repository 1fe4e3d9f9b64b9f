type Dated = { nextDate?: string | null };

/** The avatar's rule: the day of the next bill has passed. */
export const isNextDatePast = ({ nextDate }: Dated): boolean => Boolean(nextDate) && Date.parse(nextDate ?? '') < Date.now();
