/*
 * Lays out a choice between two ways on, both of which lead to the same `Subscriptions` screen.
 * They differ only in the `title` and `subtitle` handed over as params; the choice itself isn't
 * passed on in another form. The caller supplies the plan's name for the badge, what the cross
 * does and, where this lies over another page, a step to run before the navigation.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { ActionButtons } from '../../../components/buttons/ActionButtons';
import { PageFoot } from '../../../components/layout/PageFoot';
import { CloseCross } from '../../../components/overlays/CloseCross';
import { Text } from '../../../components/Text';
import { NoticeText } from './NoticePage';
import { PlanTypeV2 } from './PlanTypeV2';

type Props = {
  /**
   * Missing as long as the name isn't known; `PlanTypeV2` then shows its own label, `Health Plan`.
   */
  planName?: string | null;
  onClose: () => void;
  /** Makes way for the list of plans. */
  beforePlans?: () => void;
};

/** How to go on after an employer's plan: with the voice consultations that it had, or without. */
export function EnterprisePerks({ planName, onClose, beforePlans }: Props) {
  const navigation = useNavigation();
  // Takes the two texts and returns the press handler, so that calling it during render doesn't
  // navigate.
  const openPlans = (title: string, subtitle: string) => () => {
    // Runs before the navigation so that a layer over a notice is closed first; otherwise the
    // notice would keep that layer open in its state. The screen behind a link of its own passes
    // nothing, and the call is skipped.
    beforePlans?.();
    navigation.navigate('Subscriptions', { title, subtitle });
  };
  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <CloseCross onPress={onClose} />
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        <PlanTypeV2 title={planName} />
        <Text role="heading" font="Gilroy-Bold" size="3xl" align="center">
          Continue your Enterprise perks!
        </Text>
        <NoticeText>As an enterprise user, you’ve had access to unlimited voice consultations with our doctors.</NoticeText>
        <NoticeText>You may keep this feature if you upgrade to our regular plans.</NoticeText>
        <NoticeText>Alternatively, you can continue without your voice consultations.</NoticeText>
      </ScrollView>
      <PageFoot>
        <ActionButtons
          actions={[
            {
              label: 'Continue with Enterprise perks',
              onPress: openPlans(
                'Continue with your exclusive voice hotline consultation',
                'Subscribe to the following plans while still keeping unlimited voice consultations with our doctors.',
              ),
            },
            {
              label: 'Continue without voice consults',
              plain: true,
              onPress: openPlans('Choose a new plan', 'Choose from among our consumer plans below to replace your expiring Enterprise subscription.'),
            },
          ]}
        />
      </PageFoot>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { paddingHorizontal: space(3) },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space(4), padding: space(6) },
});
