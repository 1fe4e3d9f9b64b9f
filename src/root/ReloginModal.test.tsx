/*
 * Runs a real query through the app's client after the tokens are cleared, and checks when the
 * dialog shows its title.
 */
import { gql } from '@apollo/client';
import { act, render, screen } from '@testing-library/react-native';

import { AuthService } from '../services/AuthService';
import { client } from '../services/client';
import { FrameStore } from '../stores/FrameStore';
import { ReloginModal } from './ReloginModal';

// The card without its window.
jest.mock('../components/overlays/DialogCard', () => {
  // Jest lifts this mock above the imports, so the factory has to fetch `Text` by itself.
  const { Text } = jest.requireActual('react-native');
  return { DialogCard: ({ open, title }: { open: boolean; title: string }) => open && <Text>{title}</Text> };
});

const query = gql`
  query {
    fetchUserDataV2 {
      _id
    }
  }
`;
/**
 * Skips the cache, and swallows the failure because only the dialog matters here.
 */
const ask = () => act(() => client.query({ query, fetchPolicy: 'network-only' }).catch(() => {}));

test('a page that asks for something while its user signs out is no expired session; one that stays is', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  // Without a counted session the dialog would never open.
  FrameStore.add('withSession');
  render(<ReloginModal />);
  await act(() => AuthService.clearTokens());
  await ask();
  expect(screen.queryByText('Session expired')).toBeNull();
  expect(await screen.findByText('Session expired', undefined, { timeout: 3000 })).toBeTruthy();
});
