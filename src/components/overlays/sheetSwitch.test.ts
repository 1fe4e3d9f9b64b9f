import { sheetSwitch } from './sheetSwitch';

/** The library's sheet: it loses whatever is asked of it while it moves. */
function librarySheet() {
  const control = sheetSwitch();
  let state: 'closed' | 'moving' | 'open' = 'closed';
  let target = -1;
  control.attach({
    // Only a closed sheet takes this call; in any other state it is lost without a word.
    present: () => void (state === 'closed' && ([state, target] = ['moving', 0])),
    dismiss: () => void (state === 'open' && ([state, target] = ['moving', -1])),
  });
  return {
    want: control.want,
    isOpen: () => state === 'open',
    drag(to: number) {
      [state, target] = ['moving', to];
      control.movesTo(to);
    },
    /** Lets every movement end. */
    rest() {
      while (state === 'moving') {
        // Set before the switch is told, because the switch may answer with a new call at once.
        // That call starts another movement, hence the loop.
        state = target === -1 ? 'closed' : 'open';
        if (state === 'closed') control.closed();
        else control.movesTo(target);
      }
    },
  };
}

it.each([
  ['opened and closed in one breath', [true, false], false],
  ['closed and opened again in one breath', [true, 'rest', false, true], true],
  ['closed, opened and closed', [true, 'rest', false, true, false], false],
  ['opened again while a drag closes it', [true, 'rest', 'drag', true], true],
  ['dragged away', [true, 'rest', 'drag'], false],
  ['dragged away and opened later', [true, 'rest', 'drag', 'rest', true], true],
] as const)('ends as last wanted when %s', (_, steps, open) => {
  const sheet = librarySheet();
  // For true, false: the second wish waits while the sheet opens, the arrival at 0 brings the
  // dismissal, and the next turn closes it.
  for (const step of steps) {
    if (step === 'rest') sheet.rest();
    else if (step === 'drag') sheet.drag(-1);
    else sheet.want(step);
  }
  sheet.rest();
  expect(sheet.isOpen()).toBe(open);
});
