import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { logEventWithDefaultKey } from '../../services/AnalyticsLogger';
import { useCustomerSupport } from '../../services/support/useCustomerSupport';
import { lineSlop } from '../../utils/hitSlop';
import { Press } from '../buttons/Press';
import { Text } from '../Text';
import { ConciergeButton } from './ConciergeButton';

type Props = {
  /** What the agents call the page, blanks and all. */
  page: string;
  transactionNumber?: string;
  /** What is logged when somebody asks. */
  event?: readonly [name: string, definition: string];
};

/** The way to somebody who helps, at the end of a page's header. */
export function GetHelp({ page, transactionNumber, event }: Props) {
  const { navigateCustomerSupport } = useCustomerSupport();
  function ask() {
    if (event) void logEventWithDefaultKey(...event);
    return navigateCustomerSupport(page, transactionNumber);
  }
  return (
    <Press onPress={ask} hitSlop={lineSlop}>
      <Text font="Gilroy-Bold" color={Colors.primary}>
        Get Help
      </Text>
    </Press>
  );
}

/** The same with the concierge beside it. */
export const HelpAndConcierge = (props: Props) => (
  <View style={styles.row}>
    <GetHelp {...props} />
    <ConciergeButton size="7" />
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: space(3) } });
