/*
 * Opens ChatLanding with the channel address taken from the route's params.
 */
import { useParams } from '../../../navigation/useParams';
import { ChatLanding } from './ChatLanding';

export const SendbirdDesk = () => <ChatLanding channelUrl={useParams('SendbirdDesk').channel} />;
