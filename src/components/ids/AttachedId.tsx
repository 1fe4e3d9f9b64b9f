/*
 * Draws one of two rows, depending on `card`: the attached ID with a button to remove it, or a
 * prompt that leads to choosing one. The choice itself stays with the parent, which passes `card`
 * down and hears of presses through `onSelect` and `onRemove`. The only state kept here is whether
 * the tip about promo codes is open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { radii, space } from '../../assets/tokens';
import { Press } from '../buttons/Press';
import { Prohibited } from '../checkout/VeloraTip';
import { Icon } from '../Icon';
import { HeaderButton } from '../layout/HeaderButton';
import { Picture } from '../Picture';
import { Text } from '../Text';

type Props = {
  prompt: string;
  /** The ID that takes part of the price off. */
  card: { picture?: string | null; title?: string; owner: string } | null;
  /** A promo code is applied: the tip says why no ID can be added. */
  isProhibited: boolean;
  /**
   * Greys and blocks the prompt only; the row of an attached ID doesn't read it.
   */
  disabled?: boolean;
  onSelect: () => void;
  onRemove: () => void;
};

/** The row of a checkout that shows the chosen ID, or the way to choose one. */
export function AttachedId({ prompt, card, isProhibited, disabled = false, onSelect, onRemove }: Props) {
  const [tip, setTip] = useState(false);
  // An attached ID returns early, so it can still be removed while `isProhibited` is true. The tip
  // belongs to the prompt alone.
  if (card) {
    return (
      <View style={styles.row}>
        <Picture source={card.picture} width={50} height={50} style={styles.picture} />
        <View style={styles.texts}>
          <Text font="Gilroy-Bold" color={Colors.textBlue}>
            {card.title}
          </Text>
          <Text size="xs" color={Colors.secondaryBlack} numberOfLines={1}>
            {card.owner}
          </Text>
        </View>
        <HeaderButton label="Remove ID" onPress={onRemove}>
          <Icon name="close" color={Colors.danger} />
        </HeaderButton>
      </View>
    );
  }
  // Shared by the prompt and its chevron, so that both turn grey together.
  const color = disabled ? '#788896' : Colors.textBlue;
  return (
    <>
      <Press disabled={disabled} onPress={() => (isProhibited ? setTip(true) : onSelect())} style={[styles.row, styles.box]}>
        <Text font="Gilroy-Bold" color={color} style={styles.texts}>
          {prompt}
        </Text>
        <Icon name="chevronRight" size={20} color={color} />
      </Press>
      <Prohibited visible={tip} setVisible={setTip} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 56 },
  box: { paddingHorizontal: space(4), borderRadius: radii.card, backgroundColor: Colors.bgLightBlue },
  picture: { borderRadius: radii.card, backgroundColor: Colors.lightGrayer },
  texts: { flex: 1 },
});
