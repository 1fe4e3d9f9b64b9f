/*
 * Runs the hook against a test backend to see what it shows between answers: known times outlast a
 * failed refetch, but not a change of doctor.
 */
import { act, renderHook } from '@testing-library/react-native';

import { testBackend } from '../../../services/live/testBackend';
import { wait } from '../../../utils/wait';
import { useSchedule } from './useSchedule';

let mockReturn: () => void;
// Catches the callback the hook registers, so the test can play the return itself. Jest lets a
// mock's factory use an outer variable only if its name starts with "mock".
jest.mock('../../../components/useOnReturn', () => ({ useOnReturn: (onReturn: () => void) => void (mockReturn = onReturn) }));

test('the times stand while they are asked again in vain; another doctor has none of them', async () => {
  const { wrapper, last } = testBackend();
  const turn = (work: () => void) => act(async () => (work(), wait(10)));
  const { result, rerender } = renderHook(({ doctorId }: { doctorId: string }) => useSchedule({ doctorId }), { wrapper, initialProps: { doctorId: 'ana' } });
  await turn(() => last('getDoctorAvailableSchedule').answer({ __typename: 'Schedule', doctorId: 'ana', days: 30, schedules: [] }));
  expect(result.current).toMatchObject({ schedule: { days: 30 }, loading: false });
  await turn(mockReturn);
  await turn(last('getDoctorAvailableSchedule').fail);
  expect(result.current).toMatchObject({ schedule: { days: 30 }, loading: false });
  // Nothing has been answered for Ben yet, and Ana's times belong to another subject.
  rerender({ doctorId: 'ben' });
  expect(result.current).toMatchObject({ schedule: undefined, loading: true });
});
