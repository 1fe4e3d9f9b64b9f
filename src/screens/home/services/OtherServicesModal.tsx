/*
 * Fills a DialogCard with a service's picture, title, text and list, and a note on what continuing
 * allows. It holds no state: show decides whether it is open, closing ends in setShow(false), and
 * Continue calls onContinue alone, so the caller has to close the dialog there.
 */
import { greys } from '../../../assets/tokens';
import { DialogCard } from '../../../components/overlays/DialogCard';
import { Text } from '../../../components/Text';

type Props = {
  show: boolean;
  /**
   * Called here with false alone, so a caller may pass a function that ignores the argument.
   */
  setShow: (show: boolean) => void;
  serviceTitle: string;
  txt: string;
  servicesAvail: string;
  serviceImg: number;
  onContinue: () => void;
};

/** A service that coordinators arrange by chat. */
export const OtherServicesModal = ({ show, setShow, serviceTitle, txt, servicesAvail, serviceImg, onContinue }: Props) => (
  <DialogCard
    open={show}
    width="93%"
    isStill
    staysOpen
    onClose={() => setShow(false)}
    cross
    picture={serviceImg}
    pictureSize={112}
    title={serviceTitle}
    text={txt}
    buttons={[{ label: 'Continue', onPress: onContinue }]}
  >
    <Text align="center">
      <Text font="Gilroy-Bold">{'Services available:\n'}</Text>
      {servicesAvail}
    </Text>
    <Text size={10} color={greys['gray.500']} align="center">
      By clicking &quot;Continue&quot;, you allow our medical coordinators to gather all necessary information needed for the booking.
    </Text>
  </DialogCard>
);
