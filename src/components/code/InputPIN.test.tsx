/*
 * Types into a rendered code input and checks both what it reports and which digits can be read in
 * its cells. Time is faked around each test, since a secret digit turns into a dot by a timer.
 */
import { act, fireEvent, render } from '@testing-library/react-native';

import { InputPIN } from './InputPIN';

/** `digits()` are those that can be read; the others are dots. */
function show(secure: boolean, error = false) {
  const onChange = jest.fn();
  const screen = render(<InputPIN length={6} secure={secure} error={error} onChange={onChange} label="Code" />);
  const enter = (text: string) => fireEvent.changeText(screen.getByLabelText('Code'), text);
  // The cells are hidden from screen readers, so the query must ask for hidden elements too. Dots
  // and bars hold no text and drop out.
  const digits = () => screen.queryAllByText(/^\d$/, { includeHiddenElements: true }).map(({ props }) => props.children).join('');
  return { onChange, enter, digits };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('takes the digits out of whatever is typed or pasted, and no more than fit', () => {
  const { onChange, enter, digits } = show(false);
  enter('Your code: 123 4567');
  expect(onChange).toHaveBeenLastCalledWith('123456');
  expect(digits()).toBe('123456');
});

it('gives way to a pasted code, and to the next try after a wrong one', () => {
  const typed = show(false);
  typed.enter('123456');
  typed.enter('1234567');
  expect(typed.digits()).toBe('123456');
  // Behind the 123456 that stands there come six more digits, a whole code, so they replace it.
  // The single 7 before was cut off.
  typed.enter('123456907080');
  expect(typed.digits()).toBe('907080');

  const wrong = show(false, true);
  wrong.enter('123456');
  wrong.enter('1234567');
  expect(wrong.digits()).toBe('7');
});

it('shows a secret digit until the next one or for a second', () => {
  const { enter, digits } = show(true);
  enter('1');
  expect(digits()).toBe('1');
  enter('12');
  expect(digits()).toBe('2');
  act(() => jest.advanceTimersByTime(999));
  expect(digits()).toBe('2');
  act(() => jest.advanceTimersByTime(1));
  expect(digits()).toBe('');
  // The first cell's timer ran on behind the 2, so its digit has had its second and stays a dot
  // when it is the last again.
  enter('1');
  expect(digits()).toBe('');
});

it('hides an earlier entry that it starts with', () => {
  const { queryByText } = render(<InputPIN length={4} secure value="1234" />);
  expect(queryByText(/^\d$/, { includeHiddenElements: true })).toBeNull();
});
