import { noInternet, wentWrong } from '../../assets/images/images';
import { failureKind } from '../../services/failure';
import { errorText } from '../../utils/errorText';
import { ListMessage } from './ListMessage';

type Props = {
  error: unknown;
  refresh: () => Promise<unknown>;
  /** What is missing, where the reason alone doesn't say it. */
  title?: string;
};

/** Why a page, a list or a section has nothing to show, and the way to ask again. */
export function ListFailure({ error, refresh, title }: Props) {
  const reason = errorText(error);
  return (
    <ListMessage
      picture={failureKind(error) === 'refused' ? wentWrong : noInternet}
      title={title ?? reason}
      text={title && reason}
      onRetry={() => refresh().catch(() => undefined)}
    />
  );
}
