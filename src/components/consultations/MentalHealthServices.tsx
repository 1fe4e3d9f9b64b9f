/*
 * Offers the mental health services in a sheet and opens the ChiefComplaint screen with the chosen
 * one. Prices come from `useGpPrices`, lose the medical certificate and become services for
 * `ServiceList`. A press there comes back to `choose`, which closes the sheet, logs the choice and
 * navigates.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { useWindowDimensions } from 'react-native';

import { logEventWithDefaultKey } from '../../services/AnalyticsLogger';
import { toConsultService, useGpPrices } from '../../services/consultations/gpPrices';
import type { ConsultService } from '../../services/consultations/services';
import { EventService } from '../../utils/enumerations';
import { HorizontalRule } from '../layout/HorizontalRule';
import { FlagSheet } from '../overlays/FlagSheet';
import { SheetScrollView } from '../overlays/Sheet';
import type { SheetHandle } from '../overlays/sheetProps';
import { ServiceList } from './ServiceList';

type Props = { showModal: boolean; setShowModal: (show: boolean) => void };

/** How to talk to a counselor. */
export function MentalHealthServices({ showModal, setShowModal }: Props) {
  const navigation = useNavigation();
  const sheet = useRef<SheetHandle>(null);
  // A window of up to 650 points gets a sheet of half its height, since 30% would leave little
  // room: 600 gives 300 points, 800 gives 240.
  const { height } = useWindowDimensions();
  // What remains besides `prices` is spread into `ServiceList`, which needs `loading`, `error` and
  // `refetch` from it.
  const { prices, ...request } = useGpPrices('MENTAL_HEALTH');
  // Stays undefined without prices, which `ServiceList` reads as loading or failed; an empty array
  // would show as no rows.
  const services = prices?.filter(({ type }) => type !== EventService.MED_CERT).map((price) => toConsultService(price, 'MENTAL_HEALTH'));

  function choose(service: ConsultService) {
    sheet.current?.dismiss();
    if (service.type === EventService.ON_DEMAND_VIDEO_GP) {
      void logEventWithDefaultKey('ondemand_mentalhealth_video_select', 'Clicked Mental Health Video Service');
    } else {
      void logEventWithDefaultKey('ondemand_mentalhealth_chat_select', 'Clicked Mental Health Chat Service');
    }
    navigation.navigate('ChiefComplaint', { service, roomCode: service.roomType ?? '', usageId: service.usageId });
  }

  return (
    <FlagSheet sheet={sheet} flag={showModal} setFlag={setShowModal} title="Select service" titleSize="lg" snapPoint={height > 650 ? '30%' : '50%'}>
      <HorizontalRule height={1.5} color="#E6EBF3" />
      <SheetScrollView contentContainerStyle={{ paddingHorizontal: 12, paddingTop: 8 }}>
        <ServiceList services={services} {...request} onPress={choose} />
      </SheetScrollView>
    </FlagSheet>
  );
}
