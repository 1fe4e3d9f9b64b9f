/*
 * Shows the two consent boxes of the registration and writes each change to RegistrationStore and
 * to analytics. The boxes hold no state: a tap changes the store, and the snapshot brings the new
 * value back.
 */
import { View } from 'react-native';
import { useSnapshot } from 'valtio';

import { Checkbox } from '../../../components/inputs/Checkbox';
import { TermsSentence } from '../../../components/TermsSentence';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { RegistrationStore } from '../../../stores/RegistrationStore';

/**
 * Shared by the label, which adds the full stop, and the logged text: ticking logs
 * 'consent_offers' with 'ticked', this sentence and 'checkbox'.
 */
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
  // A snapshot is read-only and redraws the boxes when a value changes, so writing goes through
  // setConsent.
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
