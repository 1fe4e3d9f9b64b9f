/*
 * Checks names, weekly hours and prices as the profile prints them.
 */
import { composedName, hoursText, priceText } from './doctorTexts';

test('a doctor in words', () => {
  const named = { firstName: 'Ana', lastName: 'Cruz' };
  expect(composedName(named, { prefix: 'Dr.', suffix: 'MD' })).toBe('Dr. Ana Cruz, MD');
  expect(composedName(named, { prefix: '', suffix: null })).toBe('Ana Cruz');

  // Covers a day in lower case, a half hour, and both twelves: midnight is 12am, noon 12pm.
  const hours = [['monday', '09:00', '17:00'], ['Wednesday', '13:30', '16:00'], ['Friday', '00:00', '12:00']];
  expect(hoursText({ schedules: hours.map(([day, start, end]) => ({ day, start, end })) })).toBe('Mon 9am-5pm | Wed 1:30pm-4pm | Fri 12am-12pm');

  // This type merely begins like the scheduled video's, so it must yield no price; the copy below
  // differs in type alone.
  const service = { type: 'scheduled_video_weekdays', unit: 'PHP', price: '500.00', alias: '', description: '', enabled: true, commission: 0 };
  expect(priceText({ services: [service] })).toBe('');
  expect(priceText({ services: [service, { ...service, type: 'scheduled_video' }] })).toBe('P500.00');
});
