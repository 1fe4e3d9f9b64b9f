/*
 * Confirms that biometrics are on; it doesn't switch them on itself. "Continue" only goes back, so
 * the person lands on the page that this one was opened from.
 */
import { useNavigation } from '@react-navigation/native';

import { biometricsEnable } from '../../assets/images/images';
import { BaseScreen } from '../../components/BaseScreen';
import { ResultPage } from '../../components/layout/ResultPage';

export function BiometricsEnabled() {
  const navigation = useNavigation();
  return (
    <BaseScreen enableInactivity>
      <ResultPage
        picture={biometricsEnable}
        title="Biometrics enabled"
        atTop
        text="This feature is now enabled. you can now login using biometrics data on your phone. You can disable it in your profile."
        buttons={[{ label: 'Continue', onPress: navigation.goBack }]}
      />
    </BaseScreen>
  );
}
