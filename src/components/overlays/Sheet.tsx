import {
  BottomSheetModal,
  BottomSheetScrollView,
  useBottomSheetInternal,
  type BottomSheetBackdropProps,
} from '@gorhom/bottom-sheet';
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useCallback, useEffect, useImperativeHandle, useState, type ReactNode } from 'react';
import { Keyboard, StyleSheet, View, type FocusEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors } from '../../assets/colors';
import { radii } from '../../assets/tokens';
import { backKey } from '../../platform/backKey';
import { noteTouch } from '../../services/inactivity';
import { DialogBack, useSheet } from './layers';
import { SecondTap } from './SecondTap';
import { DEFAULT_SNAP_POINTS, type SheetProps } from './sheetProps';
import { sheetSwitch } from './sheetSwitch';

/** A list or long text inside a sheet: its pull and the sheet's own go together. */
export const SheetScrollView = BottomSheetScrollView;

/** A panel that slides up over the screen. */
export function Sheet({ ref, children, snapPoints = DEFAULT_SNAP_POINTS, index = 0, open, onChange, backdrop: Backdrop, dragByContent = true }: SheetProps) {
  const { bottom } = useSafeAreaInsets();
  const navigation = use(NavigationContext);
  const route = use(NavigationRouteContext);
  const [isShown, setShown] = useState(false);
  const [{ attach, want, movesTo, closed }] = useState(sheetSwitch);

  const present = useCallback(() => {
    // It would stay, and lie over the sheet's foot.
    Keyboard.dismiss();
    want(true);
  }, [want]);
  const dismiss = useCallback(() => want(false), [want]);
  useImperativeHandle(ref, () => ({ present, dismiss }), [present, dismiss]);
  useEffect(() => {
    if (open) present();
    else if (open === false) dismiss();
  }, [open, present, dismiss]);
  useSheet(isShown);
  const dialog = use(DialogBack);
  useEffect(() => {
    if (!isShown) return undefined;
    if (dialog) {
      dialog.push(dismiss);
      return () => void dialog.splice(dialog.indexOf(dismiss), 1);
    }
    return backKey.add(() => {
      // Under another route the key belongs to that.
      if (navigation && !navigation.isFocused()) return false;
      dismiss();
      return true;
    });
  }, [isShown, dismiss, dialog, navigation]);

  const renderBackdrop = useCallback(
    ({ animatedIndex, style }: BottomSheetBackdropProps) => <Backdrop animatedIndex={animatedIndex} style={style} close={dismiss} />,
    [Backdrop, dismiss],
  );

  return (
    <BottomSheetModal
      ref={attach}
      index={index}
      // The strip of the phone's own bar is nobody's: content of a fixed height keeps its room, the rest ends above it.
      snapPoints={snapPoints.map((point) => (typeof point === 'number' ? point + bottom : point))}
      enableDynamicSizing={false}
      enableContentPanningGesture={dragByContent}
      stackBehavior="push"
      keyboardBlurBehavior="restore"
      backdropComponent={renderBackdrop}
      backgroundStyle={styles.panel}
      handleIndicatorStyle={styles.handle}
      containerComponent={Container}
      accessible={false}
      onAnimate={(_from, to) => {
        setShown(to !== -1);
        // A sheet that has not moved yet can't be told to close.
        requestAnimationFrame(() => movesTo(to));
      }}
      onChange={(at) => at !== -1 && onChange?.(at)}
      onDismiss={() => {
        setShown(false);
        closed();
        onChange?.(-1);
      }}
    >
      {/* The content is drawn beside the screen: it still belongs to the route that opened it, a tab for instance. */}
      <NavigationContext value={navigation}>
        <NavigationRouteContext value={route}>
          <Body>{children}</Body>
        </NavigationRouteContext>
      </NavigationContext>
    </BottomSheetModal>
  );
}

/** Keeps screen readers off what lies below. A touch here counts like one on the screen. */
function Container({ children }: { children?: ReactNode }) {
  return (
    <View style={[StyleSheet.absoluteFill, styles.container]} onTouchStart={noteTouch} accessibilityViewIsModal>
      {children}
      <SecondTap />
    </View>
  );
}

/** Ends above the phone's own bar, where the sheet reaches down to it. Tells the sheet which text field has the keyboard, so that any field of the app works inside. */
function Body({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  const { animatedKeyboardState } = useBottomSheetInternal();
  const setTarget = (target?: number) => animatedKeyboardState.set((state) => ({ ...state, target }));
  return (
    <View
      style={[styles.body, { paddingBottom: bottom }]}
      onFocus={({ nativeEvent }: FocusEvent) => setTarget(nativeEvent.target)}
      onBlur={() => setTarget(undefined)}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { borderRadius: radii.panel, backgroundColor: Colors.white },
  handle: { width: 40, backgroundColor: Colors.bgLightGray },
  container: { pointerEvents: 'box-none' },
  body: { flex: 1 },
});
