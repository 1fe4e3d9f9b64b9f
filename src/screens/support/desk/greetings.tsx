/*
 * Holds the welcome texts of the two teams and draws each as one bubble with a line of text per
 * entry; deskMessage shows them where the team greets.
 */
import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Bubble } from '../../../components/chat/Bubble';
import { Text } from '../../../components/Text';

/**
 * The second entry is the space above the line; left out, marginTop is undefined and adds none.
 */
type Line = [text: string, marginTop?: number];

const concierge: Line[] = [
  ['Hi! Thank you for choosing VeloraMD Concierge!'],
  ['IMPORTANT NOTICE:', space(2)],
  ['🎯Currently, our at-home healthcare providers can only can only service the Metro Manila area', space(4)],
  ['⏰The Concierge Team is online from Monday to Saturday, 7 AM to 11 PM'],
  ['🚫This service cannot be used for medical emergencies'],
  ['📑We will be asking for your personal information and will be accessing your medical records for your appointment'],
  ['By continuing with the service, you agree to the terms and conditions.', space(2)],
  ['Let us know how we can assist you today. Thank you!', space(2)],
];

const support: Line[] = [
  ['Hi! How can we be of assistance to you today? 😊'],
  ['Our Customer Support agents are available from Mondays to Sundays, 7 AM to 11 PM.', space(2)],
];

/**
 * The text itself is the React key, so no two lines of one list may read the same.
 */
function Greeting({ lines }: { lines: Line[] }) {
  return (
    <Bubble>
      {lines.map(([text, marginTop]) => (
        <Text key={text} font="Gilroy-Bold" color={Colors.secondaryBlack} style={{ marginTop }}>
          {text}
        </Text>
      ))}
    </Bubble>
  );
}

/**
 * Defined at module level, so the component keeps its identity between renders; TeamChat's
 * drawMessage depends on that to stay stable.
 */
export const ConciergeWelcomeMsg = () => <Greeting lines={concierge} />;
export const WelcomeChatMessages = () => <Greeting lines={support} />;
