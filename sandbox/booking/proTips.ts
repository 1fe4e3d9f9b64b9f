const tip = (day: string, busy: string, quiet: string) => ({
  day,
  dayTip: `${day}s are busiest ${busy}.`,
  timeTip: `You wait least ${quiet}.`,
  bestTimeTips: `Call ${quiet}.\nHave your medicines and latest results at hand.`,
  pictureUrl: null,
});

/** When people wait long, and when they don't. */
export const proTips = [
  tip('Monday', 'from 8 to 11 in the morning', 'after 2 in the afternoon'),
  tip('Tuesday', 'around noon', 'before 9 in the morning'),
  tip('Wednesday', 'from 9 to 11 in the morning', 'after 3 in the afternoon'),
  tip('Thursday', 'around noon', 'before 9 in the morning'),
  tip('Friday', 'after 5 in the afternoon', 'from 1 to 3 in the afternoon'),
  tip('Saturday', 'from 9 to noon', 'after 4 in the afternoon'),
  tip('Sunday', 'in the evening', 'before 10 in the morning'),
];
