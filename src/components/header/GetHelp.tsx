import { Colors } from '../../assets/colors';
import { useCustomerSupport } from '../../services/support/useCustomerSupport';
import { lineSlop } from '../../utils/hitSlop';
import { Press } from '../buttons/Press';
import { Text } from '../Text';

type Props = {
  /** What the agents call the page, blanks and all. */
  page: string;
  transactionNumber?: string;
};

/** The way to somebody who helps, at the end of a page's header. */
export function GetHelp({ page, transactionNumber }: Props) {
  const { navigateCustomerSupport } = useCustomerSupport();
  return (
    <Press onPress={() => navigateCustomerSupport(page, transactionNumber)} hitSlop={lineSlop}>
      <Text font="Gilroy-Bold" color={Colors.primary}>
        Get Help
      </Text>
    </Press>
  );
}
