/*
 * Renders the sentence of consent, with two phrases in it that open pages of the website through
 * the platform's outside module.
 */
import { Colors } from '../assets/colors';
import { outside } from '../platform/outside';
import { address } from '../services/settings';
import { Text } from './Text';

function PageLink({ page, children }: { page: string; children: string }) {
  // The address is put together at the press, not while rendering.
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
