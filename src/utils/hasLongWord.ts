/** Whether a name, such as "Losartan + Hydrochlorothiazide", has a word that needs a row's whole width: its price then stands below. */
export const hasLongWord = (name: string | null | undefined) => /\S{14}/.test(name ?? '');
