/*
 * Shows the subscription found in the earlier account's records as a single bullet in a
 * MigrationCard, or nothing if there is none.
 */
import { useSnapshot } from 'valtio';

import { iconChecked } from '../../../assets/images/images';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { LegacyMigrationStore } from '../../../stores/LegacyMigrationStore';
import { MigrationCard } from './MigrationCard';

/** The plan that the person held in the earlier app. */
export function PlanAndPackages() {
  const { legacyRecords } = useSnapshot(LegacyMigrationStore.store);
  const subscription = legacyRecords?.subscription;
  // The value is checked at run time before it is shown. Records that aren't there yet, a value
  // that isn't text and an empty text all leave the card out, instead of showing a bullet with
  // nothing after it.
  if (typeof subscription !== 'string' || !subscription) return null;
  return (
    <MigrationCard sign={<Picture source={iconChecked} width={24} height={24} />} title="Your Plans & Packages">
      <Text>{`•  ${subscription}`}</Text>
    </MigrationCard>
  );
}
