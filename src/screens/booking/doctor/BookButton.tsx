/*
 * Shows a button that opens a sheet with one row for each service, and passes the chosen service
 * to the parent. The sheet is driven through a ref, and the parent decides what a choice leads to.
 */
import { useRef } from 'react';

import { FixedPill } from '../../../components/buttons/FixedPill';
import { ServiceItem } from '../../../components/consultations/ServiceItem';
import type { SheetHandle } from '../../../components/overlays/sheetProps';
import { TitledSheet } from '../../../components/overlays/TitledSheet';
import type { DoctorService } from './offers';

type Props = { services: DoctorService[]; onServiceSelect: (service: DoctorService) => void; label: string };

/** Asks how the person wants to consult, of what the doctor offers now. */
export function BookButton({ services, onServiceSelect, label }: Props) {
  const sheet = useRef<SheetHandle>(null);

  // Dismisses the sheet before telling the parent, which may navigate away at once and would
  // otherwise leave the sheet open over the next screen.
  function choose(service: DoctorService) {
    sheet.current?.dismiss();
    onServiceSelect(service);
  }

  // The button is disabled under the same condition that leaves out the sheet, so a press finds a
  // sheet to present. The type is the key of a row, so it must not occur twice in services.
  return (
    <>
      <FixedPill label={label} disabled={services.length === 0} onPress={() => sheet.current?.present()} style={{ height: 45, borderRadius: 40 }} textStyle={{ fontSize: 18 }} />
      {services.length > 0 && (
        <TitledSheet ref={sheet} title="How do you want to consult?" rows={services.length} extra={services.length === 1 ? 80 : undefined}>
          {services.map((service) => (
            <ServiceItem key={service.type} item={service} onPress={choose} />
          ))}
        </TitledSheet>
      )}
    </>
  );
}
