import { Colors } from '../../../assets/colors';
import { FixedPill } from '../../../components/buttons/FixedPill';
import { Shimmer } from '../../../components/lists/Shimmer';

type Props = { loading: boolean; label: string; onPress: () => void };

/** Leads to a consultation at a price; a bar of its size while the price is read. */
export const PriceButton = ({ loading, label, onPress }: Props) =>
  loading ? <Shimmer height={48} radius={24} /> : <FixedPill label={label} onPress={onPress} style={{ backgroundColor: Colors.primary }} />;
