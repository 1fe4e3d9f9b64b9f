/*
 * Draws the bar above a support conversation, with the way back, the team's avatar, its title and
 * a line that puts the ticket's status into plain words; it keeps no state, so that line follows
 * the status prop on each render.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { useGoBack } from '../../../components/buttons/useGoBack';
import { Avatar } from '../../../components/chat/AgentChatMessage';
import { Icon } from '../../../components/Icon';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { Text } from '../../../components/Text';
import { capitalizeFirstLetter } from '../../../utils/CommonUtils';

/**
 * Keys are matched exactly, in upper case. A status without an entry is lowercased and given a
 * capital first letter, so ASSIGNED shows as Active while CLOSED goes through closed to Closed. A
 * new status appears under its own name until it gets an entry here.
 */
const words: Record<string, string> = { ASSIGNED: 'Active', INITIALIZED: 'Pending', UNASSIGNED: 'Pending' };

type Props = { title: string; icon: number; /** The ticket's; nothing until it is known. */ status?: string };

/** Who the person talks with, and whether somebody is there. */
export function ChatBoxHeader({ title, icon, status = '' }: Props) {
  const goBack = useGoBack();
  return (
    <View style={styles.header}>
      <HeaderButton label="Go back" onPress={goBack}>
        <Icon name="backArrow" size={space(7)} />
      </HeaderButton>
      <Avatar icon={icon} size={44} />
      <View style={styles.texts}>
        <Text role="heading" font="Gilroy-Bold" size="lg" numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.7}>
          {title}
        </Text>
        <Text size="xs" color={Colors.secondaryBlack}>
          {words[status] ?? capitalizeFirstLetter(status.toLowerCase())}
        </Text>
      </View>
    </View>
  );
}

/**
 * The zIndex lifts the header over the siblings drawn after it; without it the conversation below
 * could cover the shadow.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    paddingHorizontal: space(4),
    paddingVertical: space(2),
    borderBottomWidth: 1,
    borderBottomColor: Colors.lighterGray,
    boxShadow: '0 2px 4px rgba(30, 34, 46, 0.05)',
    zIndex: 1,
    backgroundColor: Colors.white,
  },
  texts: { flex: 1 },
});
