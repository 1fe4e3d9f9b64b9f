/*
 * Turns a doctor's record into the short texts of the profile. Missing lists and fields end as
 * left-out parts or empty strings, so callers needn't check for null first.
 */
import dayjs from 'dayjs';

import type { DoctorProfile } from '../../../graphql/DoctorQueries';
import { capitalized } from '../../../utils/CommonUtils';
import { EventService } from '../../../utils/enumerations';
import { asWritten } from '../../../utils/money';
import { fullName } from '../../../utils/names';

type Named = { firstName: string | null; lastName: string | null };

/**
 * Without a doctor, as before the query answers, the plain name comes out; the comma appears only
 * with a suffix.
 */
export function composedName({ firstName, lastName }: Named, doctor: Pick<DoctorProfile, 'prefix' | 'suffix'> | null | undefined): string {
  const name = fullName(doctor?.prefix, firstName, lastName);
  return doctor?.suffix ? `${name}, ${doctor.suffix}` : name;
}

/**
 * flatMap drops null and empty aliases: "GP", null and "Ob" give "GP, Ob".
 */
export const aliases = (records: readonly { alias: string | null }[] | null) => (records ?? []).flatMap(({ alias }) => alias || []).join(', ');

/** Of a video consultation at a set time, as the backend writes it. */
export function priceText({ services }: Pick<DoctorProfile, 'services'>): string {
  const service = services?.find(({ type }) => type === EventService.SCHEDULED_VIDEO);
  // Dropping "HP" makes "PHP" into "P", so a price of "500.00" reads "P500.00".
  return asWritten((service?.unit ?? '').replace('HP', ''), service?.price);
}

/** "13:30" as "1:30pm", a whole hour as "9am". */
function clock(time: string | null): string {
  // The date is only there to make the time parseable. A null time gives an invalid date and so an
  // empty string, at which hoursText leaves the day out.
  const read = dayjs(`2000-01-01T${time}`);
  return read.isValid() ? read.format(read.minute() ? 'h:mma' : 'ha') : '';
}

/** The weekly hours: "Mon 9am-5pm | Wed 1:30pm-4pm". */
export const hoursText = ({ schedules }: Pick<DoctorProfile, 'schedules'>): string =>
  (schedules ?? [])
    .flatMap(({ day, start, end }) => (day && clock(start) && clock(end) ? `${capitalized(day).slice(0, 3)} ${clock(start)}-${clock(end)}` : []))
    .join(' | ');

export const languagesText = ({ languages }: Pick<DoctorProfile, 'languages'>): string => (languages ?? []).map(capitalized).join(', ');
