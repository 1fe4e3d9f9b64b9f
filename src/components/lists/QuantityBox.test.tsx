/*
 * Checks what `QuantityBox` asks of its owner after presses and typed text, finding each control
 * by its accessible label. The callbacks are mocks that don't change the quantity, so the box goes
 * on showing what the test rendered.
 */
import { fireEvent, render } from '@testing-library/react-native';

import { QuantityBox } from './QuantityBox';

type Box = ReturnType<typeof render>;
/**
 * Takes the entry first and the box later, so that the table can hold an act before anything is
 * rendered.
 */
const type = (entry: string) => (box: Box) => fireEvent.changeText(box.getByLabelText('Quantity'), entry);
const press = (label: string) => (box: Box) => fireEvent.press(box.getByLabelText(label));

// Name, starting quantity, act, and the value asked for. An empty field counts as 0, so plus asks
// for 1.
it.each([
  ['more', 2, press('One more'), 3],
  ['more of nothing', '', press('One more'), 1],
  ['less', 2, press('One less'), 1],
  ['a number', 2, type('07'), 7],
  ['less than nothing', 2, type('-3'), 1],
  ['part of a piece', 2, type('1.5'), 1],
  ['an empty field', 2, type(''), ''],
  ['a word', 2, type('two'), 'two'],
])('asks for %s', (_, quantity, act, asked) => {
  const update = jest.fn();
  act(render(<QuantityBox quantity={quantity} updateQuantity={update} />));
  // Comparing the whole list of calls also proves that there was just one.
  expect(update.mock.calls).toEqual([[asked]]);
});

it('asks before the last one goes, and for nothing while disabled', () => {
  const update = jest.fn();
  const remove = jest.fn();
  const box = render(<QuantityBox quantity={1} updateQuantity={update} removeItem={remove} />);
  press('Remove')(box);
  expect(remove.mock.calls).toEqual([[false]]);
  box.rerender(<QuantityBox quantity={1} updateQuantity={update} removeItem={remove} disabled />);
  [press('Remove'), press('One more'), type('5')].forEach((act) => act(box));
  expect(remove).toHaveBeenCalledTimes(1);
  expect(update).not.toHaveBeenCalled();
});
