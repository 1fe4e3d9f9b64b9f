/*
 * Draws one row from three parts that are handed the same props: a start with badge, checkbox and
 * picture, a middle with the texts and controls, and an end with the price and a chevron or cross.
 * The row is a plain view, or a pressable one when `pressItem` is given. `hasLongWord(title)` is
 * asked in both the middle and the end, so that the price shows in one of them at most. The middle
 * alone holds state: the count in its stepper.
 */
import { memo, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View, type ImageStyle, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Colors } from '../../assets/colors';
import { orderAdjusted, productDefaultImage } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import { hasLongWord } from '../../utils/hasLongWord';
import { lineSlop } from '../../utils/hitSlop';
import { peso, pesoOrFree } from '../../utils/money';
import { Press } from '../buttons/Press';
import { Icon } from '../Icon';
import { Checkbox } from '../inputs/Checkbox';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { QuantityBox, type Quantity } from './QuantityBox';

type Props = {
  pressItem?: () => void;
  style?: StyleProp<ViewStyle>;

  /**
   * Shown as a badge such as "2x", and the stepper's first count. A quantity of 0 draws no badge.
   */
  quantity?: number;
  /**
   * Puts a checkbox in the badge's place. The start of the row is drawn only for a quantity or a
   * picture, so one of these has to come with it.
   */
  handleCheckbox?: (checked: boolean) => void;
  isChecked?: boolean;
  /** A picture of the app. */
  imageUrl?: number;
  /** The address of a picture, on the web or on the phone. */
  localImage?: string | null;
  imageStyle?: StyleProp<ImageStyle>;
  leftNodeStyle?: StyleProp<ViewStyle>;

  title: string;
  titleStyle?: StyleProp<TextStyle>;
  titleNumberOfLines?: number;
  subTitle?: string | null;
  subTitleNumberOfLines?: number;
  subTitleStyle?: StyleProp<TextStyle>;
  /** Shows a stepper, and is told each count it asks for. */
  updatedQuantity?: (quantity: Quantity) => void;
  handleRemoveItem?: (confirmed: false) => void;
  /**
   * Shows the notice that the order was adjusted.
   */
  isHasReplacementItem?: boolean;
  view?: () => void;

  price?: number | string | null;
  /** An amount of 0 reads "FREE", in place of nothing. */
  saysFree?: boolean;
  /** Draws a chevron that takes the press. */
  onPress?: () => void;
  /** A cross in place of the chevron. */
  icon?: boolean;
  iconColor?: string;
  /**
   * Comes last in the row, after the price and the chevron or cross.
   */
  rightComponent?: ReactNode;
  rightIconStyle?: StyleProp<ViewStyle>;
};

/** A line of an order, in all its forms. */
export const AppItem = memo(function AppItem(props: Props) {
  const { pressItem, style, quantity, imageUrl, localImage } = props;
  // A quantity of 0, an empty address and a missing value are all falsy, so a row with nothing
  // else has no start. The ternary turns them into null, because a bare 0 outside a `Text` breaks
  // rendering on phones.
  const row = (
    <>
      {quantity || imageUrl || localImage ? <Start {...props} /> : null}
      <Middle {...props} />
      <End {...props} />
    </>
  );
  if (!pressItem) return <View style={[styles.row, style]}>{row}</View>;
  // The whole row takes the tap; screen readers and the keyboard press its title, so that the row's other controls stay in reach.
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={pressItem} style={({ pressed }) => [styles.row, style, pressed && styles.pressed]}>
      {row}
    </Pressable>
  );
});

function Price({ price, saysFree = false }: Pick<Props, 'price' | 'saysFree'>) {
  // With `saysFree` the helper words every amount, 0 included. Otherwise null, 0, "0" and text
  // that is no number are falsy after `Number` and draw nothing, while "12.50" goes on to `peso`
  // as it came.
  const amount = saysFree ? pesoOrFree(price) : Number(price) ? peso(price) : '';
  if (amount === '') return null;
  return (
    <Text font="Gilroy-Bold" color={Colors.textBlack} numberOfLines={1}>
      {amount}
    </Text>
  );
}

/**
 * Badge and checkbox exclude each other: a quantity of 2 reads "2x" until `handleCheckbox` is
 * given, then the box stands there, labelled with the title. `localImage` wins over `imageUrl`
 * when both are set.
 */
function Start({ title, quantity, handleCheckbox, isChecked = false, imageUrl, localImage, imageStyle, leftNodeStyle }: Props) {
  return (
    <View style={[styles.start, leftNodeStyle]}>
      {quantity && !handleCheckbox ? (
        <View style={styles.badge}>
          <Text font="Gilroy-Bold" size="xs">
            {quantity}x
          </Text>
        </View>
      ) : null}
      {handleCheckbox && <Checkbox boxOnly checked={isChecked} onChange={handleCheckbox} label={title} />}
      {imageUrl || localImage ? (
        <Picture source={localImage || imageUrl} width={45} height={40} fallback={productDefaultImage} style={imageStyle} />
      ) : null}
    </View>
  );
}

function Middle(props: Props) {
  const { pressItem, title, titleStyle, titleNumberOfLines = 1, subTitle, subTitleNumberOfLines = 1, subTitleStyle, price, saysFree, quantity, updatedQuantity, handleRemoveItem, isHasReplacementItem, view } = props;
  // Takes `quantity` as its start value only. From then on the stepper's own changes move it.
  const [count, setCount] = useState<Quantity | undefined>(quantity);

  // The shown count is set here as well as reported, so the stepper moves without waiting for the
  // owner to pass a new `quantity`.
  function update(next: Quantity) {
    setCount(next);
    updatedQuantity?.(next);
  }

  // A title picked out here may take one line more than asked for, so 2 with the default of 1. Its
  // price moves from the end of the row to below the texts, which leaves the title more width.
  const isLong = hasLongWord(title);
  const name = (
    <Text font="Gilroy-Bold" size="md" color={Colors.textBlack} numberOfLines={titleNumberOfLines + (isLong ? 1 : 0)} style={titleStyle}>
      {title}
    </Text>
  );
  return (
    <View style={styles.middle}>
      {pressItem ? <Press onPress={pressItem}>{name}</Press> : name}
      {subTitle ? (
        <Text color={Colors.gray} numberOfLines={subTitleNumberOfLines} style={subTitleStyle}>
          {subTitle}
        </Text>
      ) : null}
      {isLong && <Price price={price} saysFree={saysFree} />}
      {updatedQuantity && <QuantityBox quantity={count} updateQuantity={update} removeItem={handleRemoveItem} style={styles.stepper} />}
      {isHasReplacementItem && (
        <View style={styles.notice}>
          <Picture source={orderAdjusted} width={16} height={16} />
          <Text font="Gilroy-SemiBold" size="xs" color={Colors.textWarning} style={styles.noticeText}>
            Your original order has been adjusted based on your consent.
          </Text>
        </View>
      )}
      {view && (
        <Press role="link" onPress={view} hitSlop={lineSlop} style={styles.view}>
          <Text font="Gilroy-Bold" size="md" color={Colors.textBlue}>
            View summary
          </Text>
        </Press>
      )}
    </View>
  );
}

/**
 * Makes the same test on the title as the middle does, but negated. Change both together, or the
 * price shows twice or not at all. The sign's label carries the title, so that a screen reader can
 * tell the signs of several rows apart.
 */
function End({ title, price, saysFree, onPress, icon, iconColor = Colors.black, rightComponent, rightIconStyle }: Props) {
  return (
    <View style={[styles.end, rightIconStyle]}>
      {!hasLongWord(title) && <Price price={price} saysFree={saysFree} />}
      {onPress && (
        <Press aria-label={icon ? `Remove ${title}` : `Open ${title}`} onPress={onPress} hitSlop={8} style={styles.sign}>
          <Icon name={icon ? 'cross' : 'chevronRight'} size={24} color={iconColor} />
        </Press>
      )}
      {rightComponent}
    </View>
  );
}

/**
 * `middle` has `flex: 1` and so takes the width that the start and the end leave over.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space(3), width: '100%', padding: 10 },
  pressed: { opacity: 0.7 },
  start: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
  badge: { minWidth: 32, alignItems: 'center', padding: 4, borderWidth: 2, borderRadius: 8, borderColor: Colors.lighterGray },
  middle: { flex: 1, gap: 2 },
  stepper: { width: 120, minWidth: 120, marginTop: space(3), borderWidth: 1, borderColor: Colors.lighterGray, backgroundColor: Colors.white },
  notice: { flexDirection: 'row', gap: space(1), marginTop: space(3) },
  noticeText: { flex: 1 },
  view: { alignSelf: 'flex-start', marginTop: 18 },
  end: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
  sign: { width: 32, minHeight: 32, alignItems: 'center', justifyContent: 'center' },
});
