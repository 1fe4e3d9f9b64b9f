import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../assets/colors';
import { radii, space } from '../../assets/tokens';
import type { UserDocument } from '../../graphql/SelectIdQuery';
import { type CheckoutKind, IdCardStore } from '../../stores/IdCardStore';
import { fullName } from '../../utils/names';
import { Press } from '../buttons/Press';
import { Prohibited } from '../checkout/VeloraTip';
import { Icon } from '../Icon';
import { HeaderButton } from '../layout/HeaderButton';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { idTypeToName } from './idTypes';
import { SelectIds } from './SelectIds';

type Props = {
  activeCheckout: CheckoutKind;
  /** A promo code is applied: the tip says why no ID can be added. */
  isProhibited: boolean;
  disabled?: boolean;
  /** For whoever must act on a new choice; the choice itself is in `IdCardStore`. */
  onChange?: (card: UserDocument) => void;
  onCancel?: () => void;
};

/** The row of a checkout that takes a saved ID for its discount. */
export function SelectIdButton({ activeCheckout, isProhibited, disabled = false, onChange, onCancel }: Props) {
  const navigation = useNavigation();
  const { selectedIdCard: card } = useSnapshot(IdCardStore.store);
  const [tip, setTip] = useState(false);

  useEffect(() => IdCardStore.activeCheckout(activeCheckout), [activeCheckout]);
  const change = useEffectEvent((chosen: UserDocument) => onChange?.(chosen));
  useEffect(() => {
    if (card) change(card);
  }, [card]);

  function remove() {
    IdCardStore.setSelectedIdCard(null);
    onCancel?.();
  }

  if (card) {
    return (
      <View style={styles.row}>
        <Picture source={card.signedUrl} width={56} height={36} />
        <View style={styles.texts}>
          <Text font="Gilroy-Bold" color={Colors.textBlue}>
            {idTypeToName(card.name)}
          </Text>
          <Text size="xs" color={Colors.secondaryBlack} numberOfLines={1}>
            {fullName(card.firstName, card.middleName, card.lastName)}
          </Text>
        </View>
        <HeaderButton label="Remove ID" onPress={remove}>
          <Icon name="close" color={Colors.danger} />
        </HeaderButton>
      </View>
    );
  }
  const color = disabled ? '#788896' : Colors.textBlue;
  return (
    <>
      <Press
        disabled={disabled}
        onPress={() => (isProhibited ? setTip(true) : navigation.navigate('Modal', { content: <SelectIds /> }))}
        style={[styles.row, styles.box]}
      >
        <Text font="Gilroy-Bold" color={color} style={styles.texts}>
          Select ID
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
  texts: { flex: 1 },
});
