import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Section } from '../../../components/checkout/Section';
import { AppProgressBar } from '../../../components/lists/AppProgressBar';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { readOrder } from '../order';

/** First of all: where the medicines are, and when they come. */
export const StatusBlock = ({ order: { look, arrival } }: { order: ReturnType<typeof readOrder> }) => (
  <Section>
    {look?.step !== undefined && <AppProgressBar progressDivider={4} progressPointer={look.step === 4 ? 'done' : look.step} />}
    <View style={styles.block}>
      <Picture source={look?.picture} width={110} height={110} />
      {look?.step !== undefined && look.step < 4 && arrival !== '' && <Text color={Colors.secondaryBlack}>{arrival}</Text>}
      <Text role="heading" font="Gilroy-Bold" size="xl" align="center">
        {look?.title}
      </Text>
      <Text color={Colors.secondaryBlack} align="center">
        {look?.text}
      </Text>
    </View>
  </Section>
);

const styles = StyleSheet.create({ block: { alignItems: 'center', gap: space(2) } });
