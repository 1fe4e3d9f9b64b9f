/*
 * Checks which fields a form sends: those that differ from its record, and those sent before that
 * may have arrived. The first test presses twice within one form, the second goes from form to
 * form by way of the fields kept in doubt for the id, so its saves depend on their order.
 */
import { Refused, Unanswered } from './failure';
import { changesOf, formStart, settling } from './personChanges';

const stored = { firstName: 'Maria', middleName: null, nickname: 'Ria', birthdate: '03/07/1990' };
/**
 * The same person as a form gives them: '' for null and another format of the birthday are no
 * changes.
 */
const values = { firstName: 'Maria', middleName: '', nickname: 'Ria', birthdate: '1990-03-07T00:00:00.000Z' };

it('sends what was changed, and again whatever an earlier press has sent', () => {
  const start = formStart('maria', stored);
  expect(changesOf(start, values)).toEqual({});
  expect(changesOf(start, { ...values, firstName: 'Rosa' })).toEqual({ firstName: 'Rosa' });
  // The first name is put back: its change may have arrived.
  expect(changesOf(start, { ...values, nickname: 'Ro' })).toEqual({ firstName: 'Maria', nickname: 'Ro' });
});

it('sends again what an earlier form has sent without an answer, until a save is confirmed', async () => {
  const save = async (changed: Partial<typeof values>, outcome: () => Promise<void>) => {
    const start = formStart('maria', stored);
    const changes = changesOf(start, { ...values, ...changed });
    await settling(start, outcome).catch(() => undefined);
    return changes;
  };
  await save({ nickname: 'Ro' }, () => Promise.reject(new Refused()));
  await save({ firstName: 'Rosa' }, () => Promise.reject(new Unanswered()));
  // The next form begins with the old record: what it says must hold.
  expect(await save({ nickname: 'Mia' }, async () => {})).toEqual({ firstName: 'Maria', nickname: 'Mia' });
  // The confirmed save before it has cleared the doubt, so an unchanged form sends nothing.
  expect(await save({}, async () => {})).toEqual({});
});
