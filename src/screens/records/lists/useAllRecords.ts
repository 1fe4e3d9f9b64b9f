import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { ref } from 'valtio';

import type { MedicalRecord } from '../../../graphql/medicalRecordQueries';
import { Unanswered } from '../../../services/failure';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { joined, readPages } from '../../../services/live/wholeLists';
import { userStore } from '../../../stores/userStore';

type Page = { data: MedicalRecord[] | null; totalDocs: number | null; hasNextPage: boolean | null };

/** All records, and the first page beside which they were read: as long as that is the same, so are they. */
type Whole = { mark: string; records: readonly MedicalRecord[] };

/** What has been read so far, by patient and kind: a return to the list reads one page of it. */
const kept = userStore<Record<string, Whole>>(() => ({}));

/** Files get another address each time. */
const markOf = (page: Page | null | undefined) => JSON.stringify(page, (key, value: unknown) => (key === 'signedUrl' ? undefined : value));

const isLast = ({ data, totalDocs, hasNextPage }: Page) => !data?.length || (totalDocs === null ? hasNextPage === false : data.length >= totalDocs);

/**
 * A patient's records, the first page before the rest. A backend may send fewer at once than it is asked for: the
 * pages that follow are read until there is none, or nothing new in it.
 */
export function useAllRecords<Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  variables: Omit<Variables, 'page' | 'limit'>,
  pageOf: (data: Data) => Page | null,
) {
  const client = useApolloClient();
  const subject = JSON.stringify(variables);
  const [rest, setRest] = useState<{ subject: string; records?: readonly MedicalRecord[]; error?: unknown }>();
  const { data, refetch, asking, error, partError } = useFreshQuery(query, {
    variables: variables as Variables,
    fetchPolicy: 'cache-and-network',
    errorPolicy: 'all',
  });
  const first = data && pageOf(data);
  const mark = useMemo(() => markOf(first), [first]);
  const mine = rest?.subject === subject ? rest : undefined;
  const whole = kept[subject] as Whole | undefined;
  const running = useRef<{ mark: string; end: Promise<void> }>(undefined);

  async function ask(paging: { limit?: number; page?: number }) {
    const answer = await client.query({ query, variables: { ...variables, ...paging } as unknown as Variables, fetchPolicy: 'no-cache', errorPolicy: 'all' });
    const found = answer.data && pageOf(answer.data as Data);
    if (!found?.data) throw answer.error ?? new Unanswered();
    return { ...found, docs: found.data };
  }

  async function readRest(from: Page, at: string) {
    try {
      const tell = (records: MedicalRecord[]) => setRest({ subject, records });
      const records = await readPages({ ...from, docs: from.data }, undefined, ask, tell);
      kept[subject] = ref({ mark: at, records });
      tell(records);
    } catch (failure) {
      setRest((before) => ({ subject, records: before?.subject === subject ? before.records : undefined, error: failure }));
    }
  }

  /** One reading at a time for each first page, whoever wants it. */
  function read(from: Page): Promise<void> {
    const at = markOf(from);
    if (running.current?.mark !== at) {
      const end = readRest(from, at).finally(() => {
        if (running.current?.mark === at) running.current = undefined;
      });
      running.current = { mark: at, end };
    }
    return running.current.end;
  }

  const goOn = useEffectEvent(() => {
    if (first && !isLast(first) && whole?.mark !== mark) void read(first);
  });
  // Once the backend has answered: what the phone remembers may be old.
  useEffect(() => {
    if (!asking) goOn();
  }, [asking, mark, subject]);

  const records = useMemo(
    () => (first?.data && isLast(first) ? first.data : first?.data && joined(first.data, whole?.records, mine?.records)),
    [first, whole, mine],
  );
  const isShort = Boolean(first && !isLast(first) && !whole);
  return {
    records,
    /** More are on their way. */
    isShort,
    loading: !records && asking,
    error: (records ? isShort && mine?.error : (error ?? partError)) || undefined,
    /** Asks for the first page, and for the others only where that has changed. */
    look: () => refetch(),
    /** Reads all anew. */
    async refetch() {
      const answer = await refetch();
      const found = answer.data && pageOf(answer.data as Data);
      if (found && !isLast(found)) await read(found);
      return answer;
    },
  };
}
