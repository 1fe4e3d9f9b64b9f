/*
 * Runs the bank's confirmation for the amount and card token given by the route, then closes its
 * page and passes the yes or no to the opener.
 */
import { useNavigation } from '@react-navigation/native';

import { BaseScreen } from '../../../components/BaseScreen';
import { useParams } from '../../../navigation/useParams';
import { CardAuthentication } from '../process/CardAuthentication';

/** Has a card's bank confirm its owner, and nothing else. */
export function CreditDebitAddProcess() {
  const navigation = useNavigation();
  const { amount, tokenId, onEnd } = useParams('CreditDebitAddProcess');
  // Returns a handler for each result. The page goes back before `onEnd` runs, and a missing
  // `onEnd` is skipped.
  const end = (isConfirmed: boolean) => () => {
    navigation.goBack();
    onEnd?.(isConfirmed);
  };
  return (
    <BaseScreen>
      <CardAuthentication amount={amount} tokenId={tokenId} onConfirmed={end(true)} onFailed={end(false)} />
    </BaseScreen>
  );
}
