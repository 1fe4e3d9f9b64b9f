import { BaseScreen } from '../../components/BaseScreen';
import { ProfileHeader } from '../../components/layout/ProfileHeader';
import type { GatewayRecord } from '../../platform/cardGateway';
import { GatewayPage } from './GatewayPage';

type Props = {
  record: GatewayRecord;
  onRecord: (record: GatewayRecord) => void;
  onClose: () => void;
};

/**
 * The bank's page on which the owner of a card that is being added confirms it. Its report may carry the id of the
 * question or that of the card.
 */
export const CardOwnerPage = ({ record, onRecord, onClose }: Props) => (
  <BaseScreen enableInactivity>
    <ProfileHeader title="Add Credit/Debit card" viewProfile={false} onClose={onClose} style={{ paddingHorizontal: 20 }} />
    <GatewayPage uri={record.payer_authentication_url ?? ''} onRecord={onRecord} />
  </BaseScreen>
);
