/*
 * Checks how the gateway's answers become outcomes, and how saving a card settles an answer that
 * got lost. The fakes sit at the edges, in fetchWithin and the client, so the code between them
 * really runs. The saving test is one story: its calls share `doubt`, and their order matters.
 */
import { client } from '../../../services/client';
import { Refused, Unanswered } from '../../../services/failure';
import { fetchWithin } from '../../../utils/fetchWithin';
import { saveCard, tokenizeCard } from './tokenizeCard';

jest.mock('../../../services/client', () => ({ client: { query: jest.fn(), mutate: jest.fn() } }));
jest.mock('../../../utils/fetchWithin');

const card = { card_number: '4111111111111111', card_exp_month: '12', card_exp_year: '2031', card_cvn: '123' };

test.each([
  ['a token', 200, { id: 't', status: 'VERIFIED' }, 'ready'],
  ['a refusal', 400, { error_code: 'INVALID_CARD', message: 'No' }, 'refused'],
  ['an error without a code', 401, { message: 'Unauthorized' }, 'refused'],
  ['an error that has an id', 403, { id: 'request-1', status: 'error' }, 'refused'],
  ['nothing at all', 200, null, 'refused'],
  ['an outage', 503, { id: 'request-1', status: 'down' }, 'no answer'],
])('the gateway answers with %s', async (_, status, body, outcome) => {
  jest.mocked(fetchWithin).mockResolvedValue({ ok: status < 300, status, json: async () => body } as Response);
  // An outage raises Unanswered instead of giving an outcome, so it is turned into one that the
  // table can compare.
  const answer = await tokenizeCard(card, false).catch((failure) => (failure instanceof Unanswered ? { outcome: 'no answer' } : failure));
  expect(answer.outcome).toBe(outcome);
});

test('a card whose saving got no answer is looked for before anything is said or saved again', async () => {
  const input = { tokenId: 't1', maskedCardNumber: '411111XXXXXX1111', expiryMonth: '12', expiryYear: '2031' };
  const cards = (...tokenizedPaymentCards: object[]) => ({ data: { tokenizedPaymentCards } }) as never;
  const doubt = { open: false };
  const [query, mutate] = [jest.mocked(client.query), jest.mocked(client.mutate)];

  mutate.mockRejectedValue(new Unanswered());
  query.mockRejectedValueOnce(new Unanswered());
  // Neither the save nor the search that follows it got an answer, so saveCard can't tell what
  // happened and raises the failure.
  await expect(saveCard(doubt, input)).rejects.toThrow(Unanswered);
  // It was saved: the second try enters the same card, which has another token now.
  query.mockResolvedValueOnce(cards(input));
  expect(await saveCard(doubt, { ...input, tokenId: 't2' })).toBe('saved');
  // Still the one mutate of the first try: the second found the card by its masked number and
  // expiry, although the token had changed from t1 to t2.
  expect(mutate).toHaveBeenCalledTimes(1);

  mutate.mockRejectedValue(new Refused('RESOURCE_ALREADY_EXISTS'));
  expect(await saveCard(doubt, input)).toBe('exists');
});
