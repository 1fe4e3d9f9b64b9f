import { useNavigation } from '@react-navigation/native';

import { BaseScreen } from '../../components/BaseScreen';
import { ResultPage } from '../../components/layout/ResultPage';
import { useParams } from '../../navigation/useParams';

/** How adding a card ended. Its button closes the page, then does what its opener wants. */
export function LinkResult() {
  const navigation = useNavigation();
  const { title, desc, image, buttonText, onPress } = useParams('LinkResult');

  function close() {
    navigation.goBack();
    onPress();
  }

  return (
    <BaseScreen enableInactivity>
      <ResultPage picture={image} pictureSize={68} title={title} text={desc} buttons={[{ label: buttonText, onPress: close }]} />
    </BaseScreen>
  );
}
