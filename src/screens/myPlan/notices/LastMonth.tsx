/*
 * Two bare pages that differ only in their line of text; both go back through `useNoticeBack`, so
 * the `back` of a link counts here as well.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { Text } from '../../../components/Text';
import { useNoticeBack } from './NoticePage';

/**
 * `useNoticeBack` is a hook although it is called inside the JSX, so it must run on every render
 * and may not move under a condition.
 */
const LastMonth = ({ text }: { text: string }) => (
  <BaseScreen>
    <ProfileHeader viewProfile={false} onClose={useNoticeBack()} style={styles.header} />
    <View style={styles.content}>
      <Text font="Gilroy-Bold" size="lg" align="center">
        {text}
      </Text>
      <Text color={Colors.red}>NO FIGMA UI</Text>
    </View>
  </BaseScreen>
);

/**
 * The route table loads both pages from this one module, by these export names.
 */
export const PlanIsInTheLastMonthToRenewed = () => <LastMonth text="Plan is the last month to renewed" />;
export const PlanIsInTheLastMonthToCancel = () => <LastMonth text="Plan is the last month to Cancel " />;

const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space(2), padding: space(6) },
});
