/*
 * Draws a labelled text field with an optional icon and hint, and passes the remaining props on to
 * the `TextInput`. The caller keeps the text; this component has no state.
 */
import { StyleSheet, TextInput, View, type StyleProp, type TextInputProps, type ViewStyle } from 'react-native';

import { Colors } from '../../../assets/colors';
import { Fonts } from '../../../assets/fonts';
import type { IconKey } from '../../../assets/icons';
import { greys, radii, space, textSizes } from '../../../assets/tokens';
import { Icon } from '../../../components/Icon';
import { Text } from '../../../components/Text';

type Props = Omit<TextInputProps, 'style'> & {
  label: string;
  /** Shows in the label's colour that the field must be filled in. */
  errorLabel?: boolean;
  note?: string;
  icon?: IconKey;
  /**
   * When false, the text can't be changed, and the box and font show it as locked.
   */
  isEditable?: boolean;
  /**
   * Styles the box around the icon and the input, not the `TextInput` itself, whose own `style` is
   * left out of the props.
   */
  style?: StyleProp<ViewStyle>;
};

/** A field of the address form with a hint under it. */
export function Input({ label, errorLabel = false, note, icon, isEditable = true, style, ...rest }: Props) {
  // `rest` is spread after the defaults, so a caller can override `autoCorrect` or the
  // placeholder's colour, but before `style`, which stays fixed. An empty or absent note takes up
  // no room.
  return (
    <View style={styles.field}>
      <Text font="Gilroy-Bold" color={errorLabel ? Colors.danger : Colors.black}>
        {label}
      </Text>
      <View style={[styles.box, !isEditable && styles.locked, style]}>
        {icon && <Icon name={icon} size={20} color={Colors.secondaryBlack} />}
        <TextInput
          aria-label={label}
          aria-invalid={errorLabel}
          allowFontScaling={false}
          autoCorrect={false}
          autoCapitalize="sentences"
          placeholderTextColor={greys['gray.500']}
          editable={isEditable}
          {...rest}
          style={[styles.input, !isEditable && styles.lockedText]}
        />
      </View>
      {note ? (
        <Text size="xs" color={greys['gray.500']}>
          {note}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * The box is 44 high with a border of 1 above and below, which leaves exactly the input's 42.
 * Change these together.
 */
const styles = StyleSheet.create({
  field: { gap: space(1.5) },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(2),
    height: 44,
    paddingHorizontal: space(3),
    borderWidth: 1,
    borderRadius: radii.card,
    borderColor: Colors.bgLightGray,
  },
  locked: { backgroundColor: Colors.bgLightGray },
  input: { flex: 1, minWidth: 0, height: 42, padding: 0, fontFamily: Fonts['Gilroy-Medium'], fontSize: textSizes.md, color: Colors.black, outlineWidth: 0, outlineStyle: 'solid' },
  lockedText: { fontFamily: Fonts['Gilroy-Bold'], color: Colors.secondaryBlack },
});
