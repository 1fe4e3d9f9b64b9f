import { noInternet, wentWrong } from '../../assets/images/images';
import { failureKind } from '../../services/failure';
import { errorText } from '../../utils/errorText';
import { ListMessage } from './ListMessage';

/** Why a list or a section has nothing to show, and the way to ask again. */
export function ListFailure({ error, refresh }: { error: unknown; refresh: () => Promise<unknown> }) {
  return (
    <ListMessage
      picture={failureKind(error) === 'refused' ? wentWrong : noInternet}
      title={errorText(error)}
      onRetry={() => refresh().catch(() => undefined)}
    />
  );
}
