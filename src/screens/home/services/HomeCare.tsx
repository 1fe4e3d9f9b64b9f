/*
 * Shows the tile for one kind of care and the dialog that explains it, both filled from the table
 * entry that type picks. A tap on the tile opens the dialog, and closing it or going on shuts it
 * again. Opening, closing and going on each log their own event, but only going on starts a chat
 * ticket.
 */
import { useState } from 'react';

import { nursingCare, nursingIcon, physicalTheraphy, physicalTherapyIcon } from '../../../assets/images/images';
import { logEventWithUserDetails } from '../../../services/AnalyticsLogger';
import { useBookViaChat } from '../../../components/support/useBookViaChat';
import { OtherServicesModal } from './OtherServicesModal';
import { ServiceTile } from './ServiceTile';

/**
 * The keys serve as the type prop and are also what createBookViaChatTicket receives, so renaming
 * one changes what is sent there. The names inside about must match the props of
 * OtherServicesModal, since it is spread into them. Without `as const` the event pairs would be
 * plain string arrays and wouldn't fit the tuple that change() takes.
 */
const cares = {
  'nursing-care': {
    label: 'Nursing Care',
    picture: nursingCare,
    about: {
      serviceTitle: 'Nursing Care via Chat',
      serviceImg: nursingIcon,
      txt: 'Give the best care your loved ones deserve.',
      servicesAvail: 'Newborn Care, Geriatric Care, and\nMedical Care',
    },
    opened: ['home_services_icon_nursing_care', 'Nursing Care services icon in home screen tapped'],
    continued: ['home_services_modal_continue_nursing_care', 'Nursing Care services services in modal tapped continue'],
    closed: ['home_services_modal_close_nursing_care', 'Nursing Care services in modal tapped close'],
  },
  'physical-therapy': {
    label: 'Physical Therapy ',
    picture: physicalTheraphy,
    about: {
      serviceTitle: 'Physical Therapy via Chat',
      serviceImg: physicalTherapyIcon,
      txt: 'Strengthen your weakened muscles with our\nPhysical Therapy sessions.',
      servicesAvail: 'Sports, Musculoskeletal, Orthopedic,\nCardiopulmonary, Neurologic, Pediatric,\nand Geriatric',
    },
    opened: ['home_services_icon_physical_therapy', 'Physical Therapy services icon in home screen tapped'],
    continued: ['home_services_modal_continue_physical_therapy', 'Physical Therapy services in modal tapped continue'],
    closed: ['home_services_modal_close_physical_therapy', 'Physical Therapy services in modal tapped close'],
  },
} as const;

/** Care at home, which a coordinator arranges by chat. */
export function HomeCare({ type }: { type: keyof typeof cares }) {
  const { label, picture, about, opened, continued, closed } = cares[type];
  const [open, setOpen] = useState(false);
  const { createBookViaChatTicket } = useBookViaChat();

  // The log isn't awaited, so the dialog opens or closes without waiting for analytics.
  function change(isOpen: boolean, [event, definition]: readonly [string, string]) {
    void logEventWithUserDetails(event, definition);
    setOpen(isOpen);
  }

  // Closes through change() and not through the dialog's setShow, which would log the closed event
  // for someone who went on.
  function goOn() {
    change(false, continued);
    void createBookViaChatTicket(type);
  }

  return (
    <>
      <ServiceTile label={label} picture={picture} isNew onPress={() => change(true, opened)} />
      <OtherServicesModal {...about} show={open} setShow={() => change(false, closed)} onContinue={goOn} />
    </>
  );
}
