/*
 * Shows two fixed steps for linking a bank account, between a header that goes back and a foot
 * whose button opens `LinkResult`. The words, picture and button of that next page come from the
 * constant `linked`, handed over as route params. The steps themselves are written out in the
 * scroll view and drawn by `Instruction`, which keeps no state.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { BPIInstructionLogo, CloseButton, LinkResultSuccessLogo } from '../../../assets/images/images';
import { greys, space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { NextButton } from '../../../components/buttons/NextButton';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { PageFoot } from '../../../components/layout/PageFoot';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';

/**
 * Has the five fields that the `LinkResult` route asks for. It can be made once at module level,
 * since none of it depends on the person or the account.
 */
const linked = {
  title: 'Successfully Linked to BPI Account',
  desc: 'You can now use BPI as payment method on VeloraMD',
  buttonText: 'Okay',
  image: LinkResultSuccessLogo,
  // The route's params require an `onPress`, so a function that does nothing fills the place.
  onPress: () => undefined,
};

/** How a bank account would be linked. No request stands behind it: lead nobody here before one does. */
export function LinkInstruction() {
  const navigation = useNavigation();
  return (
    <BaseScreen enableInactivity>
      <View style={styles.header}>
        <HeaderButton label="Close" onPress={navigation.goBack}>
          <Picture source={CloseButton} width={20} height={20} />
        </HeaderButton>
        <Text role="heading" font="Gilroy-Bold" size="lg">
          Link BPI Account
        </Text>
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        <Picture source={BPIInstructionLogo} width={106} height={90} style={styles.logo} />
        <Text role="heading" font="Gilroy-Bold" size="xl" align="center">
          How to link your BPI account
        </Text>
        <Instruction number={1} title="Log in to your BPI account" desc="Enter you username and password" />
        <Instruction number={2} title="Select your preferred account" desc="This is the account you’ll be linking to VeloraMD" />
      </ScrollView>
      <PageFoot>
        <NextButton title="Continue" onPress={() => navigation.navigate('LinkResult', linked)} />
      </PageFoot>
    </BaseScreen>
  );
}

/**
 * `number` is merely drawn in the circle. The order on the page is that of the elements in the
 * scroll view, so a step that is moved needs its number changed too.
 */
type Props = { number: number; title: string; desc: string };

/**
 * The text column takes the width that the circle leaves, so a long description wraps inside the
 * row.
 */
const Instruction = ({ number, title, desc }: Props) => (
  <View style={styles.step}>
    <View style={styles.number}>
      <Text font="Gilroy-Bold">{number}</Text>
    </View>
    <View style={styles.texts}>
      <Text font="Gilroy-Bold" size={12}>
        {title}
      </Text>
      <Text size={12} color={Colors.secondaryBlack}>
        {desc}
      </Text>
    </View>
  </View>
);

/**
 * The circle comes from a radius of 16, half of the 32 by 32 box. `flexGrow` with centred content
 * keeps the steps in the middle while they fit, and still lets them scroll once they are taller
 * than the screen.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: space(4), minHeight: 56, paddingHorizontal: space(5) },
  content: { flexGrow: 1, justifyContent: 'center', gap: space(6), padding: space(6) },
  logo: { alignSelf: 'center' },
  step: { flexDirection: 'row', alignItems: 'center', gap: space(4) },
  number: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 16, borderColor: greys['gray.400'] },
  texts: { flex: 1, gap: 2 },
});
