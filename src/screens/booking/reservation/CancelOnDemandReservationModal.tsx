import { CancelReserveConsultation } from '../../../components/consultations/ConsultModalContents';
import { CustomModal } from '../../../components/overlays/CustomModal';

type Props = { showModal: boolean; dismissModal: () => void; handleModalClick: () => void; customMessage?: string };

/** Asks before a reservation is lost. Only its buttons close it. */
export const CancelOnDemandReservationModal = ({ showModal, ...content }: Props) => (
  <CustomModal isOpen={showModal} size="xl" maxH={700} content={<CancelReserveConsultation {...content} />} />
);
