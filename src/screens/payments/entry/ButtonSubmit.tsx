/*
 * Puts a note on how card data is kept above the button that confirms a card form. It decides
 * nothing itself: whether the button can be pressed and whether it shows work under way both come
 * from the form.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { verify } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { NextButton } from '../../../components/buttons/NextButton';
import { PageFoot } from '../../../components/layout/PageFoot';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { Busy } from '../../../components/useAction';

/**
 * `disabled` and `busy` are passed on separately, so an entry that can't be sent yet and one that
 * is being sent can look different.
 */
type Props = { onPress: () => void; disabled: boolean; busy: Busy };

/** The foot of every form that takes a card. */
export function ButtonSubmit({ onPress, disabled, busy }: Props) {
  return (
    <PageFoot>
      <View style={styles.note}>
        <Picture source={verify} width={16} height={16} />
        <Text font="Gilroy-Bold" size="xs" color={Colors.green} style={styles.words}>
          Your card info is encrypted and stored securely
        </Text>
      </View>
      <NextButton title="Confirm" onPress={onPress} disabled={disabled} busy={busy} />
    </PageFoot>
  );
}

/**
 * The note's words may shrink, so on a narrow screen they wrap beside the picture and don't run
 * past the edge.
 */
const styles = StyleSheet.create({
  note: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space(1.5) },
  words: { flexShrink: 1 },
});
