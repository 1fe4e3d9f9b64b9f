import { Colors } from '../../assets/colors';
import { Text } from '../Text';

/** What happened to the conversation, said between the messages. */
export function NoticeMessage({ children }: { children: string }) {
  return (
    <Text font="Gilroy-Bold" size="xs" color={Colors.grayer} align="center">
      {children}
    </Text>
  );
}
