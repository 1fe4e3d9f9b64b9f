/*
 * Draws a past consultation as a row with its outcome, doctor and date. A tap opens the booking if
 * the consultation has ended, and otherwise runs the same action as the activity card. The
 * outcome's words and colour come from the raw status, while the tap goes by the status that
 * asVisited gives.
 */
import { useNavigation } from '@react-navigation/native';

import { Colors } from '../../../assets/colors';
import { greys } from '../../../assets/tokens';
import { useOpenConsultation } from '../../../components/consultations/useOpenConsultation';
import { PersonRow } from '../../../components/lists/PersonRow';
import { Text } from '../../../components/Text';
import type { ActivityEvent } from '../../../graphql/ActivityQueries';
import { hasEnded } from '../../../services/consultations/endings';
import { asVisited } from '../../../services/consultations/roomVisits';
import { capitalized } from '../../../utils/CommonUtils';
import { formatDate } from '../../../utils/dates';
import { EventStatus } from '../../../utils/enumerations';
import { fullName } from '../../../utils/names';

/** What became of a consultation, in words: "doctor_no_show" reads "Doctor no show". */
export function outcomeOf(status: string | null): string {
  // These two have wordings of their own, which the general rule below would not produce.
  if (status === EventStatus.COMPLETED) return 'Consultation Complete';
  if (status === EventStatus.SYSTEM_CANCELLED) return 'Request Expired';
  // With a string pattern, replace changes only the first match, hence two calls: "doctor_no_show"
  // becomes "doctor no_show" and then "doctor no show". A third underscore would stay. Null gives
  // an empty text.
  return capitalized((status ?? '').replace('_', ' ').replace('_', ' '));
}

/**
 * Partial, because a status that is not listed here has no colour, and the text is then given
 * undefined.
 */
const colors: Partial<Record<string, string>> = {
  [EventStatus.COMPLETED]: Colors.green,
  [EventStatus.SYSTEM_CANCELLED]: Colors.secondaryBlack,
  [EventStatus.DOCTOR_CANCELLED]: Colors.redStatus,
  [EventStatus.DOCTOR_DECLINED]: Colors.redStatus,
  [EventStatus.PATIENT_CANCELLED]: Colors.redStatus,
};

/** A consultation that was. One that still goes on leads where its card among the activities does. */
export function DoctorHistoryItem({ event }: { event: ActivityEvent }) {
  const { _id: eventId, doctor, specialization, status, startDate } = event;
  const navigation = useNavigation();
  // Called for ended consultations too, since a hook has to run on every render; its action is
  // just not used for them.
  const goOn = useOpenConsultation(event);
  return (
    <PersonRow
      pictureUrl={doctor?.profilePicture ?? null}
      size={50}
      above={
        <Text font="Gilroy-Bold" size="xs" color={colors[status ?? '']}>
          {outcomeOf(status)}
        </Text>
      }
      name={fullName(doctor?.firstName, doctor?.lastName)}
      role={specialization?.[0]?.alias ?? ''}
      right={
        status === EventStatus.DOCTOR_DECLINED && (
          <Text font="Gilroy-Bold" size="xs" color="#D3455B" align="right" style={{ maxWidth: 70 }}>
            Doctor cancelled
          </Text>
        )
      }
      onPress={hasEnded(asVisited(event).status) ? () => navigation.navigate('Booking', { eventId }) : goOn.run}
    >
      <Text size="xs" color={greys['gray.500']}>
        {formatDate(startDate, 'MMM-D,YYYY | h:mm A')}
      </Text>
    </PersonRow>
  );
}
