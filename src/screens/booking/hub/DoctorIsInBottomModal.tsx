/*
 * Lists the services of a general practitioner in a bottom sheet and acts on the one chosen. The
 * parent opens the sheet through the ref and passes in the prices with their request state, so
 * nothing is fetched again for the list. A tap closes the sheet, logs the choice if it has an
 * event, and then opens either the complaint form or the phone.
 */
import { useNavigation } from '@react-navigation/native';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { space } from '../../../assets/tokens';
import { ServiceList } from '../../../components/consultations/ServiceList';
import { CustomBackdrop } from '../../../components/overlays/CustomBackdrop';
import { Sheet, SheetScrollView } from '../../../components/overlays/Sheet';
import { SheetHead } from '../../../components/overlays/SheetHead';
import type { SheetHandle } from '../../../components/overlays/sheetProps';
import { outside } from '../../../platform/outside';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { toConsultService, type useGpPrices } from '../../../services/consultations/gpPrices';
import type { ConsultService } from '../../../services/consultations/services';
import { settings } from '../../../services/settings';
import { isFastPass } from '../../../utils/CommonUtils';
import { EventService } from '../../../utils/enumerations';
import { PlanTypeInfo } from './PlanTypeInfo';
import { useCheckIfSubscriber } from './useCheckIfSubscriber';

/**
 * Keyed by service type, each pair being the arguments of the logger; a type that isn't here is
 * not logged.
 */
const events: Partial<Record<string, [event: string, definition: string]>> = {
  [EventService.ON_DEMAND_CHAT_GP]: ['ondemand_gp_chat_select', 'clicked on on-demand gp chat'],
  [EventService.ON_DEMAND_VIDEO_GP]: ['ondemand_gp_video_select', 'clicked on on-demand gp video'],
  [EventService.ON_DEMAND_VOICE_GP]: ['ondemand_gp_voice_select', 'clicked on on-demand gp voice'],
};

/** How to reach a general practitioner at once. A call goes to the hotline; the rest is booked. */
export function DoctorIsInBottomModal({ ref, prices, ...request }: ReturnType<typeof useGpPrices> & { ref: Ref<Pick<SheetHandle, 'present'>> }) {
  const navigation = useNavigation();
  const sheet = useRef<SheetHandle>(null);
  // Gives the parent present and nothing else. The handle is made once but reads sheet.current at
  // each call, so it doesn't go stale.
  useImperativeHandle(ref, () => ({ present: () => sheet.current?.present() }), []);
  const { plan, isExpired } = useCheckIfSubscriber();
  // Undefined until there are prices, which the list gets as it is. Fast-pass rooms are left out,
  // and the commission here replaces one that toConsultService may have set.
  const services = prices?.filter(({ roomType }) => !isFastPass(roomType)).map((price) => ({ ...toConsultService(price, 'CONSULT_NOW'), commission: 0.12 }));

  async function choose(service: ConsultService) {
    // Closed first, so the sheet isn't left open over the next screen.
    sheet.current?.dismiss();
    const event = events[service.type ?? ''];
    // Not awaited, so logging doesn't hold up the navigation or the call.
    if (event) void logEventWithDefaultKey(...event);
    if (service.type !== EventService.ON_DEMAND_VOICE) {
      return navigation.navigate('ChiefComplaint', { service, roomCode: service.roomType ?? '', usageId: service.usageId });
    }
    // When the dialler doesn't open, only the console hears of it.
    if (!(await outside.open(`tel:${settings.SUPPORT_HOTLINE}`))) console.warn('This phone can’t place calls.');
  }

  // The sheet opens at its second height, which grows with the list: two services need 90 * 2.7 +
  // 30 = 273. With none yet it is 363, just what three services need, so that common size doesn't
  // jump on loading.
  return (
    <Sheet ref={sheet} label="Select service" snapPoints={['10%', services?.length ? 90 * (services.length + 0.7) + 30 : 363]} index={1} backdrop={CustomBackdrop}>
      <SheetHead title="Select service" onClose={() => sheet.current?.dismiss()} />
      <SheetScrollView contentContainerStyle={styles.services}>
        {plan && <PlanTypeInfo plan={plan.subscriptionPlan?.name ?? 'Health Plan'} billDue={isExpired} isLegacy={plan.isLegacy ?? false} />}
        <ServiceList services={services} {...request} onPress={choose} />
      </SheetScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  services: { gap: space(2), paddingHorizontal: space(3) },
});
