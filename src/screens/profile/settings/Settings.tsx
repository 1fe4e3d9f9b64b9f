/*
 * Lists the settings: three pages of the website, the consent screen and the switch for biometric
 * login. The first four rows are `ListItem`s that lead elsewhere, while the last is laid out here
 * because it holds a control of its own.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { menuBiometrics, menuConsent, menuFaqs, menuPrivacy, menuTerms } from '../../../assets/images/images';
import { greys, space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { device } from '../../../platform/device';
import { address } from '../../../services/settings';
import { ListItem } from '../me/ListItem';
import { BiometricsToggle } from './BiometricsToggle';

/**
 * Builds the address when called, so `WEBSITE_URL` is looked up at each render and not once when
 * the module loads. "privacy-policy-vlr" gives that address followed by
 * "/content/privacy-policy-vlr".
 */
const page = (name: string) => `${address('WEBSITE_URL')}/content/${name}`;

export function Settings() {
  // Only the rows scroll: the heading stands above the `ScrollView` and the version below it.
  // `navigateTo` takes a route name, so "Consent" has to match the key in the profile routes.
  return (
    <BaseScreen enableInactivity>
      <View style={styles.page}>
        <ProfileHeader viewProfile={false} />
        <Text role="heading" font="Gilroy-Bold" size="2xl">
          Settings
        </Text>
        <ScrollView>
          <ListItem title="Terms & Conditions" Svg={menuTerms} webLink={page('terms-and-conditions-vlr')} />
          <ListItem title="Privacy Policy" Svg={menuPrivacy} webLink={page('privacy-policy-vlr')} />
          <ListItem title="FAQs" Svg={menuFaqs} webLink={page('frequently-asked-questions-vlr')} />
          <ListItem title="Consent" Svg={menuConsent} navigateTo="Consent" />
          <View style={styles.row}>
            <Picture source={menuBiometrics} width={24} height={24} />
            <Text font="Gilroy-Bold" size="md" color={Colors.textBlack} style={styles.title}>
              Biometrics Login
            </Text>
            <BiometricsToggle />
          </View>
        </ScrollView>
        <Text size="xs" color={greys['gray.500']} align="center" style={styles.version}>
          Version: {device.appVersion()} (4)
        </Text>
      </View>
    </BaseScreen>
  );
}

/**
 * `flex: 1` on the title takes the free width of the row and so pushes the switch to its right
 * edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: space(3), marginHorizontal: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  title: { flex: 1 },
  version: { paddingBottom: space(4) },
});
