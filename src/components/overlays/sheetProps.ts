import type { ComponentType, ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

export type SheetHandle = { present: () => void; dismiss: () => void };

export type SnapPoint = number | `${number}%`;

export type BackdropProps = {
  /** Where the sheet stands: -1 closed, 0 the first snap point; in between while it moves. */
  animatedIndex: SharedValue<number>;
  style?: StyleProp<ViewStyle>;
  /** Closes the sheet. */
  close: () => void;
};

export type SheetProps = {
  ref?: Ref<SheetHandle>;
  children: ReactNode;
  /** Heights that the sheet rests at, smallest first: points, or a part of the screen's height. */
  snapPoints?: readonly SnapPoint[];
  /** The snap point it opens at. */
  index?: number;
  /** Followed on the first drawing and on each change; absent: the handle drives the sheet. */
  open?: boolean;
  /** The snap point that it has reached; -1 once it has closed, whoever closed it. */
  onChange?: (index: number) => void;
  backdrop: ComponentType<BackdropProps>;
  /** False: only the handle drags the sheet, for content that turns or scrolls by itself. */
  dragByContent?: boolean;
  /** What browsers' screen readers call it; its first line when absent. */
  label?: string;
};

export const DEFAULT_SNAP_POINTS: readonly SnapPoint[] = [400];
