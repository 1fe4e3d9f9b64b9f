import { useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { notification } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { useLinkedBack } from '../../../components/buttons/useLinkedBack';
import { GetHelp } from '../../../components/header/GetHelp';
import { PageFoot } from '../../../components/layout/PageFoot';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';

/** Back to where the link says, when it names one of these; else one step. */
export function useNoticeBack(): () => void {
  const { back } = (useRoute().params ?? {}) as { back?: string };
  return useLinkedBack(back);
}

type Props = {
  /** What the agents call the page. */
  page: string;
  title: string;
  children: ReactNode;
  /** The ways on. */
  buttons?: ReactNode;
  /** Whether help is offered at the foot as well. */
  helpLine?: boolean;
  enableInactivity?: boolean;
  /** In place of the way back that the link names. */
  onBack?: () => void;
};

/** A page that a push opens: what has become of a plan, and what can be done. */
export function NoticePage({ page, title, children, buttons, helpLine = true, enableInactivity, onBack }: Props) {
  const goBack = useNoticeBack();
  return (
    <BaseScreen enableInactivity={enableInactivity}>
      <ProfileHeader onClose={onBack ?? goBack} CustomLeft={<GetHelp page={page} />} style={styles.header} />
      <ScrollView contentContainerStyle={styles.content}>
        <Picture source={notification} width={160} height={160} />
        <Text role="heading" font="Gilroy-Bold" size="2xl" align="center">
          {title}
        </Text>
        {children}
      </ScrollView>
      <PageFoot>
        {buttons}
        {helpLine && (
          <View style={styles.help}>
            <Text size="xs" color={Colors.secondaryBlack} align="center">
              For any questions and concernts feel free to contact us{' '}
            </Text>
            <GetHelp page={page} />
          </View>
        )}
      </PageFoot>
    </BaseScreen>
  );
}

export const NoticeText = ({ children }: { children: string }) => (
  <Text color={Colors.secondaryBlack} align="center">
    {children}
  </Text>
);

const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space(3), paddingHorizontal: space(6), paddingVertical: space(4) },
  help: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', minHeight: 44 },
});
