/*
 * Puts the controls that lead to human help on one page: the help entry, the concierge button and
 * three openers that ask for a chat ticket, each for another service.
 */
import { View } from 'react-native';

import { space } from '../../assets/tokens';
import { BaseScreen } from '../../components/BaseScreen';
import { ConciergeButton } from '../../components/header/ConciergeButton';
import { GetHelp } from '../../components/header/GetHelp';
import { Container } from '../../components/layout/Container';
import { useBookViaChat } from '../../components/support/useBookViaChat';
import { Opener } from './kitParts';

/** The ways to people who help, as other areas show them. */
export function SupportKit() {
  // One function serves all three openers, which differ only in the service key they pass. It is
  // called inside the tap handlers, so drawing the page creates no ticket.
  const { createBookViaChatTicket } = useBookViaChat();
  return (
    <BaseScreen>
      <Container>
        <View style={{ gap: space(4), alignItems: 'stretch' }}>
          <GetHelp page="Support kit" transactionNumber="VLR-0001" />
          <ConciergeButton />
          <Opener label="Book a laboratory test" onPress={() => createBookViaChatTicket('diagnostics')} />
          <Opener label="Book physical therapy" onPress={() => createBookViaChatTicket('physical-therapy')} />
          <Opener label="Book nursing care" onPress={() => createBookViaChatTicket('nursing-care')} />
        </View>
      </Container>
    </BaseScreen>
  );
}
