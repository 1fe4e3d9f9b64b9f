import { View } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../../assets/colors';
import { Checkbox } from '../../../components/inputs/Checkbox';
import { Text } from '../../../components/Text';
import { outside } from '../../../platform/outside';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { address } from '../../../services/settings';
import { RegistrationStore } from '../../../stores/RegistrationStore';

function PageLink({ page, children }: { page: string; children: string }) {
  const open = () => outside.open(`${address('WEBSITE_URL')}/content/${page}`);
  return (
    <Text role="link" color={Colors.primary} onPress={open}>
      {children}
    </Text>
  );
}

/** What everybody agrees to, with the pages that say it in full. */
export const TermsSentence = () => (
  <Text style={{ flex: 1 }}>
    I agree to the <PageLink page="terms-and-conditions-vlr">Terms of use</PageLink> &{' '}
    <PageLink page="privacy-policy-vlr">Privacy Policy.</PageLink>
  </Text>
);

const OFFERS = 'Send me special offers and deals from VeloraMD';
const SHARING = 'Allow VeloraMD to share my anonymized data with partners for service improvements';

function setOffers(given: boolean) {
  RegistrationStore.setConsent('offersAndDeals', given);
  logEventWithDefaultKey(given ? 'consent_offers' : 'unconsent_offers', `${given ? 'ticked' : 'unticked'} ${OFFERS} checkbox`);
}

function setTerms(given: boolean) {
  RegistrationStore.setConsent('termsAndPolicy', given);
  logEventWithDefaultKey(given ? 'consent_data' : 'unconsent_data', `${given ? 'ticked' : 'unticked'} ${SHARING} checkbox`);
}

/** The two boxes of the form; the second one is needed to go on. */
export function Consents() {
  const { offersAndDeals, termsAndPolicy } = useSnapshot(RegistrationStore.store.consent);
  return (
    <View>
      <Checkbox checked={offersAndDeals} onChange={setOffers} label={`${OFFERS}.`} />
      <Checkbox checked={termsAndPolicy} onChange={setTerms} label="I agree to the Terms of use & Privacy Policy.">
        <TermsSentence />
      </Checkbox>
    </View>
  );
}
