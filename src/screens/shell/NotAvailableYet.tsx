/*
 * Shows a result page with one button that leaves it.
 */
import { useNavigation } from '@react-navigation/native';

import { doctorIsIn } from '../../assets/images/images';
import { BaseScreen } from '../../components/BaseScreen';
import { ResultPage } from '../../components/layout/ResultPage';
import { resetTo } from '../../navigation/navigationRef';

/** Says honestly that the area behind a route isn't there yet, and leads back. */
export function NotAvailableYet() {
  // Asked at the moment of the press: with no screen below this one, goBack would lead nowhere, so
  // the button starts again at Splash.
  const navigation = useNavigation();
  return (
    <BaseScreen>
      <ResultPage
        picture={doctorIsIn}
        title="We are still building this"
        text="This part of VeloraMD is not ready yet."
        buttons={[{ label: 'Go back', onPress: () => (navigation.canGoBack() ? navigation.goBack() : resetTo('Splash')) }]}
      />
    </BaseScreen>
  );
}
