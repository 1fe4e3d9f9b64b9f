/*
 * Presents the concierge service with a picture and a short text, and leads on to the plan's own
 * page. The main button opens ConciergePlan inside the ConciergeNav navigator, and that page opens
 * the checkout in turn, so no price is asked and no payment starts here. The link at the foot goes
 * to customer support instead. No route params are read, so the page can be opened without them.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { ConciergeIconOnline } from '../../../assets/images/images';
import { greys, space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { NextButton } from '../../../components/buttons/NextButton';
import { Press } from '../../../components/buttons/Press';
import { PageFoot } from '../../../components/layout/PageFoot';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { useCustomerSupport } from '../../../services/support/useCustomerSupport';
import { lineSlop } from '../../../utils/hitSlop';
import { useLandingEvent } from './useLandingEvent';

/** Invites to the concierge's plan. */
export function ConciergeAvailPayment() {
  const navigation = useNavigation();
  const { navigateCustomerSupport } = useCustomerSupport();
  // This page reports under a name of its own, while ConciergePlan and the result pages share
  // 'concierge_details_page'. Keep the two names apart, or the invitation can't be told from the
  // later steps.
  useLandingEvent('concierge_signup_page');
  return (
    <BaseScreen backgroundColor={Colors.white}>
      <ProfileHeader viewProfile={false} style={styles.header} />
      <View style={styles.content}>
        <Picture source={ConciergeIconOnline} width={140} height={140} />
        <Text role="heading" font="Gilroy-Bold" size="2xl" align="center">
          {'Subscribe to our\nConcierge service'}
        </Text>
        <Text size="md" color={greys['gray.500']} align="center">
          Get personalized assistance from our Concierge team when buying medicines, booking in-clinic or home lab tests, and for other services and
          concerns in using the VeloraMD app.
        </Text>
      </View>
      <PageFoot>
        <NextButton title="Subscribe now!" onPress={() => navigation.navigate('ConciergeNav', { screen: 'ConciergePlan' })} />
        <View style={styles.help}>
          <Text size="xs" color={Colors.secondaryBlack} align="center">
            Looking for help with a problem or concern?
          </Text>
          <Press onPress={() => navigateCustomerSupport('Sign Up for Concierge Service')} hitSlop={lineSlop}>
            <Text font="Gilroy-Bold" size="xs" color={Colors.primary}>
              Chat with our customer support team
            </Text>
          </Press>
        </View>
      </PageFoot>
    </BaseScreen>
  );
}

/**
 * The content takes all the height that is left and centres the picture and texts in it, which
 * keeps the foot with its button at the bottom whatever the height of the screen.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space(4), paddingHorizontal: space(8) },
  help: { alignItems: 'center', gap: space(1), paddingVertical: space(2) },
});
