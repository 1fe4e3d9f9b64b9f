/** What is handed on, without a field that its taker doesn't know: else one that is spread into it gets lost unseen. */
export type Only<Known, Given> = Given & Record<Exclude<keyof Given, keyof Known>, never>;
