import { changesOf, formStart } from './personChanges';

const stored = { firstName: 'Maria', middleName: null, nickname: 'Ria', birthdate: '03/07/1990' };
const values = { firstName: 'Maria', middleName: '', nickname: 'Ria', birthdate: '1990-03-07T00:00:00.000Z' };

it('sends what was changed, and again whatever an earlier press has sent', () => {
  const start = formStart(stored);
  expect(changesOf(start, values)).toEqual({});
  expect(changesOf(start, { ...values, firstName: 'Rosa' })).toEqual({ firstName: 'Rosa' });
  // The first name is put back: its change may have arrived.
  expect(changesOf(start, { ...values, nickname: 'Ro' })).toEqual({ firstName: 'Maria', nickname: 'Ro' });
});
