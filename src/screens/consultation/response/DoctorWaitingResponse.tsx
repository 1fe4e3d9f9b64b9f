/*
 * Shows the doctor's photo, a heading and one link for three states: still waiting, accepted, or
 * no answer. The state, the names and the timer come from the parent, and only the photo is
 * fetched here, by the doctor's id. The state picks the heading and the text from two tables, and
 * together with the timer it decides what the link at the bottom does.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { veloraCareColored } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Icon } from '../../../components/Icon';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { GET_DOCTOR } from '../../../graphql/DoctorQueries';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { Ripple } from '../Ripple';
import { CUT_OFF } from '../useConsultation';
import { RefundNote } from './RefundNote';

type Props = {
  /**
   * The id is missing until an event names the doctor. An empty name is shown as "your doctor".
   */
  doctor: { id: string | null | undefined; name: string };
  /**
   * Has to match the keys of titles and texts. 'asking' and 'declined' have pages of their own and
   * don't come here.
   */
  state: 'waiting' | 'accepted' | 'none';
  /** The time that the doctor has left. */
  timer: string | undefined;
  /**
   * Replaces the explaining text with CUT_OFF while an answer is still possible. With 'none' the
   * outcome stands, so the usual text stays.
   */
  isCutOff: boolean;
  /** The backend has given up a request that was paid: the money comes back by itself. */
  isRefunded: boolean;
  onFindAnother: () => void;
  onLeave: () => void;
};

/** Around the doctor's name. */
const titles = {
  waiting: ['Waiting for ', ' to confirm your request'],
  accepted: ['', ' has accepted your request'],
  none: ['No response from ', ' Please try again later'],
};

/**
 * Read with the same state as the titles, so a new state needs an entry in both tables.
 */
const texts = {
  waiting: "Let's give some time for our doctors to review your request",
  accepted: 'Your consultation room opens right now',
  none: 'Your doctor may not be available at this time. Select another doctor or re-try booking at a later time',
};

/** The time in which a specialist may accept, and its end without an answer. */
export function DoctorWaitingResponse({ doctor: { id, name }, state, timer, isCutOff, isRefunded, onFindAnother, onLeave }: Props) {
  // Without an id there is nothing to ask for, so the hook gets no options. The policy 'all' keeps
  // the data that came along with an error, so a photo can show although another field failed.
  const { data } = useFreshQuery(GET_DOCTOR, id ? { variables: { id }, errorPolicy: 'all' } : undefined);
  const isOver = state === 'none';
  // The name goes between the two halves in its own colour. With 'waiting' and no name it reads
  // "Waiting for your doctor to confirm your request".
  const [before, after] = titles[state];
  // The first match wins. 'none' offers another doctor, whatever the timer says. 'waiting' with
  // '02:59' gives "Waiting for response: 02:59" without onPress, which disables the press below.
  // 'accepted', or waiting without a timer, leads home, so a silent countdown leaves nobody stuck
  // here.
  const link = isOver
    ? { label: 'Find another doctor', onPress: onFindAnother }
    : timer && state === 'waiting'
      ? { label: `Waiting for response: ${timer}` }
      : { label: 'Back to home page', onPress: onLeave };
  return (
    <View style={styles.page}>
      <View style={styles.content}>
        <View style={styles.circle}>
          {!isOver && <Ripple size={145} min={0.3} max={1.5} duration={2500} />}
          <Picture source={data?.doctor?.signedUrl} width={140} height={140} contentFit="cover" style={styles.photo} />
          {isOver && (
            <View style={styles.badge}>
              <Icon name="close" size={20} color={Colors.white} />
            </View>
          )}
        </View>
        <Picture source={veloraCareColored} width={100} height={34.13} label="VeloraMD" />
        <Text role="heading" font="Gilroy-Bold" size={26} align="center">
          {before}
          <Text font="Gilroy-Bold" size={26} color={Colors.primary}>
            {name || 'your doctor'}
          </Text>
          {after}
        </Text>
        <Text role="status" color={Colors.secondaryBlack} align="center">
          {!isOver && isCutOff ? CUT_OFF : texts[state]}
        </Text>
        {isOver && isRefunded && <RefundNote />}
      </View>
      <Press disabled={!link.onPress} onPress={link.onPress} style={styles.link}>
        <Text font="Gilroy-Bold" size="md" color={Colors.primary}>
          {link.label}
        </Text>
      </Press>
    </View>
  );
}

/**
 * The photo is 140 wide with a radius of 70, hence round. The badge is placed against the circle
 * of 170 and lies over the photo's lower right edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, padding: space(6) },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space(4) },
  circle: { width: 170, height: 170, alignItems: 'center', justifyContent: 'center' },
  photo: { borderRadius: 70, backgroundColor: '#D9D9D9' },
  badge: { position: 'absolute', right: 18, bottom: 18, width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.red },
  link: { minHeight: 48, alignItems: 'center', justifyContent: 'center' },
});
