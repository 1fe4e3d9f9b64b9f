import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { useCustomerSupport } from '../../services/support/useCustomerSupport';
import { Press } from '../buttons/Press';
import { Text } from '../Text';

/** Leads to the support, which learns what page and what transaction it is about. */
export function GetHelp({ page, transactionNumber }: { page: string; transactionNumber?: string }) {
  const { navigateCustomerSupport } = useCustomerSupport();
  return (
    <Press onPress={() => navigateCustomerSupport(page, transactionNumber)} feedback="dim" hitSlop={space(3)}>
      <Text font="Gilroy-Bold" color={Colors.primary}>
        Get Help
      </Text>
    </Press>
  );
}
