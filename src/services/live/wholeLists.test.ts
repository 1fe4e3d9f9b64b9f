/*
 * Checks which questions `wholeLists` sends until a list is complete, and how many rows it hands
 * over as one answer. `open` puts the link before a pretended backend whose limits, counts and
 * gaps each case sets. The backend logs each question as a short text, so a case can state the
 * exact order and number of requests.
 */
import { ApolloClient, ApolloLink, gql, InMemoryCache, type TypedDocumentNode } from '@apollo/client';
import { of } from 'rxjs';

import { wholeLists } from './wholeLists';

type Backend = {
  /** How many there are. */
  size: number;
  /** The most that it sends at once, whatever it is asked for. */
  most?: number;
  /** What it counts, by what it was asked for; by default what is true. */
  count?: (limit?: number) => number | null;
  /** Rows that it counts, and leaves out of their page. */
  hidden?: number[];
  /**
   * When false, the page number is ignored and each page holds the first rows again.
   */
  knowsPages?: boolean;
};

function open({ size, most = Infinity, count = () => size, hidden = [], knowsPages = true }: Backend) {
  const asked: string[] = [];
  const link = new ApolloLink(({ variables: { limit, page = 1 } }) => {
    asked.push([limit ?? 'some', ...(page > 1 ? [`page ${page}`] : [])].join(' '));
    const length = Math.min(limit ?? 10, most);
    // Pages are as long as what is sent, not as what was asked for: with 250 rows and at most 100
    // at once, page 2 starts at row 100 though the limit is 250.
    const start = knowsPages ? (page - 1) * length : 0;
    const ids = Array.from({ length: Math.max(0, Math.min(length, size - start)) }, (_, index) => start + index);
    const docs = ids.filter((id) => !hidden.includes(id)).map((id) => ({ __typename: 'Row', _id: String(id) }));
    return of({ data: { rows: { __typename: 'Page', docs, totalDocs: count(limit) } } });
  });
  const client = new ApolloClient({ link: wholeLists.concat(link), cache: new InMemoryCache() });
  const query: TypedDocumentNode<{ rows: { docs: unknown[] } }> = gql`query ($limit: Int, $page: Int) { rows(limit: $limit, page: $page) { docs { _id } totalDocs } }`;
  async function read(first?: number) {
    // The `extent` makes the link gather the list; without one it would pass the question on
    // unchanged. It is new for each reading, so no earlier count sets the first limit.
    const { data } = await client.query({ query, context: { extent: { first } }, fetchPolicy: 'no-cache' });
    return data?.rows.docs.length;
  }
  return { asked, read };
}

const uncounted = () => null;

// Without a count only a page that brings nothing new ends the reading: 12 rows, ten at a time,
// take a third, empty page. With two of 250 rows hidden, 248 never reach the count, so a fourth
// page is asked for.
test.each<[string, Backend & { first?: number; found?: number }, string[]]>([
  ['all at once', { size: 12 }, ['5', '12']],
  ['as many as were asked for', { size: 5 }, ['5']],
  ['none', { size: 0 }, ['5']],
  ['all with the first answer, of which no number was asked', { size: 8, first: undefined }, ['some']],
  ['a count only beside a few', { size: 12, count: (limit) => (limit === 5 ? 12 : null) }, ['5', '12']],
  ['a hundred at a time', { size: 250, most: 100 }, ['5', '250', '250 page 2', '250 page 3']],
  ['ten at a time, without a count', { size: 12, most: 10, count: uncounted }, ['5', '100', '100 page 2', '100 page 3']],
  ['many, without a count', { size: 150, count: uncounted }, ['5', '100', '100 page 2', '100 page 3']],
  ['the same, and no number was asked for', { size: 12, count: uncounted, first: undefined }, ['some', 'some page 2', 'some page 3']],
  ['always the first page, without a count', { size: 8, count: uncounted, knowsPages: false }, ['5', '100', '100 page 2']],
  ['fewer than it counts', { size: 12, count: () => 13 }, ['5', '13', '13 page 2']],
  ['a short page before a full one', { size: 250, most: 100, hidden: [7, 8], found: 248 }, ['5', '250', '250 page 2', '250 page 3', '250 page 4']],
])('a backend that sends %s is asked for all there is', async (_, { found, ...backend }, questions) => {
  const { asked, read } = open(backend);
  // A case that names `first` as undefined asks for no number; one that leaves it out asks for 5.
  expect(await read('first' in backend ? backend.first : 5)).toBe(found ?? backend.size);
  expect(asked).toEqual(questions);
});
