/*
 * Checks the order in which the back key closes things when a sheet is open inside a dialog.
 * `Layer` and `Sheet` are real, and so is the list of closers they share; the window and the
 * library's sheet are replaced by small doubles.
 */
import { act, render } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { Layer } from './Layer';
import type { LayerWindowProps } from './layers';
import { Sheet } from './Sheet';

jest.mock('react-native-gesture-handler', () => ({ GestureHandlerRootView: jest.requireActual('react-native').View }));
/**
 * Jest lifts the mocks above the imports and lets their factories use outer variables only if the
 * name begins with `mock`.
 */
let mockPressBack: () => void;
jest.mock('./LayerWindow', () => ({
  LayerWindow({ children, onBack }: LayerWindowProps) {
    mockPressBack = onBack;
    return children;
  },
}));
jest.mock('./LoadingModal', () => ({ LoadingModal: () => null }));
jest.mock('./ToastHost', () => ({ ToastHost: () => null }));
// The library's sheet without its movements.
jest.mock('@gorhom/bottom-sheet', () => {
  const { useImperativeHandle } = jest.requireActual('react');
  return {
    BottomSheetModalProvider: ({ children }: { children: unknown }) => children,
    BottomSheetModal({ ref, onAnimate, onDismiss }: { ref: unknown; onAnimate: (from: number, to: number) => void; onDismiss: () => void }) {
      // Moving from -1 to 0 makes `Sheet` count as shown, which puts its `dismiss` on the dialog's
      // list.
      useImperativeHandle(ref, () => ({ present: () => onAnimate(-1, 0), dismiss: onDismiss }), [onAnimate, onDismiss]);
      return null;
    },
  };
});

it('gives the back key to the sheet that lies in a dialog, then to the dialog', () => {
  jest.useFakeTimers();
  const closed: string[] = [];
  render(
    <Layer open onBack={() => closed.push('dialog')}>
      <Sheet open backdrop={() => null} onChange={() => closed.push('sheet')}>
        {null}
      </Sheet>
    </Layer>,
    { wrapper: ({ children }) => <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>{children}</SafeAreaInsetsContext> },
  );
  act(() => jest.runAllTimers());
  // Each press needs its own `act`: the first one's effects take the sheet off the list, so the
  // second reaches `onBack`.
  act(() => mockPressBack());
  act(() => mockPressBack());
  expect(closed).toEqual(['sheet', 'dialog']);
  jest.useRealTimers();
});
