/*
 * Checks what a newly verified number meets while the backend reports a closed beta: the waitlist
 * in a build whose APP_ENV is beta, the ordinary MPIN page in a build without that setting. Each
 * journey changes the app's status before it verifies the number.
 */
import { journey } from '../journey';
import { heading, press, verifyNumber } from './steps';

const closed = { appStatus: { appStatus: 'closed-beta', openBetaRegistration: false, maintenance: false } };

journey('a beta build whose registrations are closed leads to the waitlist', { settings: { APP_ENV: 'beta' } }, async (journey) => {
  const { page, sandbox } = journey;
  await sandbox.change(closed);
  await verifyNumber(journey);
  await heading(page, 'We missed you in Beta!');
  await press(page, 'Sign up for waitlist');
  await press(page, 'Enter your mobile number');

  // Maria has an account.
  await page.getByLabel('Mobile number').fill('9175550101');
  // The refusal leaves the person on the same field, which is then filled again with a free
  // number.
  await press(page, 'Next');
  await page.getByText('Error: Mobile number already registered').waitFor();
  await page.getByLabel('Mobile number').fill('9187654321');
  await press(page, 'Next');
  await heading(page, 'Success!');
  await press(page, 'Okay');
  await press(page, 'Get Started');
  await page.goBack();
});

journey('a refused address stays off the waitlist, and opened registrations end the wait', { settings: { APP_ENV: 'beta' } }, async (journey) => {
  const { page, sandbox } = journey;
  await sandbox.change(closed);
  await verifyNumber(journey);
  await press(page, 'Sign up for waitlist');
  await press(page, 'Enter your email address');
  // The rule has to stand before Next sends the address, and it is meant for one request.
  await sandbox.rule({ name: '/app/open-beta/register', times: 1, answer: { success: false, message: 'The list is full.' } });
  await page.getByLabel('Email address').fill('liza@example.com');
  await press(page, 'Next');
  await page.getByText('Error: The list is full.').waitFor();

  // Nothing is pressed between this change and the heading, so the app has to notice by itself
  // that registrations are open.
  await sandbox.change({ appStatus: { openBetaRegistration: true } });
  await heading(page, 'We are on Open Beta!');
  await press(page, 'Continue');
  await page.getByRole('button', { name: 'Enter your mobile number' }).waitFor();
});

journey('a store build knows no beta', {}, async (journey) => {
  // The status is the same as in the journeys above, so the different outcome comes from the
  // build's setting.
  await journey.sandbox.change(closed);
  await verifyNumber(journey);
  await heading(journey.page, 'Create your 4-digit MPIN');
});
