/*
 * Three journeys verify a new number while the sandbox says that registrations are closed, and
 * look at where the app leads next. A build with the beta setting goes to the waitlist, one
 * without it goes on to the MPIN. The state is set before the number is verified, since the way
 * parts right after that.
 */
import { journey } from '../journey';
import { heading, MARIA, press } from '../steps';
import { LIZA, verifyNumber } from './steps';

const beta = { settings: { APP_ENV: 'beta' } };
const closed = { appStatus: { appStatus: 'closed-beta', openBetaRegistration: false } };

journey('a beta build whose registrations are closed leads to the waitlist', beta, async (steps) => {
  const { page, sandbox } = steps;
  await sandbox.change(closed);
  await verifyNumber(steps);
  await heading(steps, 'We missed you in Beta!');
  await press(steps, 'Sign up for waitlist');
  await press(steps, 'Enter your mobile number');

  // A number that already has an account is refused; the next one is unknown and gets through.
  await page.getByLabel('Mobile number').fill(MARIA);
  await press(steps, 'Next');
  await page.getByText('Error: Mobile number already registered').waitFor();
  await page.getByLabel('Mobile number').fill('9187654321');
  await press(steps, 'Next');
  await heading(steps, 'Success!');
  await press(steps, 'Okay');
  await page.getByRole('button', { name: 'Get Started' }).waitFor();
});

journey('a refused address stays off the waitlist, and opened registrations end the wait', beta, async (steps) => {
  const { page, sandbox } = steps;
  await sandbox.change(closed);
  await verifyNumber(steps);
  await press(steps, 'Sign up for waitlist');
  await press(steps, 'Enter your email address');
  // One request only: the refusal has to come from the backend's answer, not from the form.
  await sandbox.rule({ name: '/app/open-beta/register', times: 1, answer: { success: false, message: 'The list is full.' } });
  await page.getByLabel('Email address').fill(LIZA.email);
  await press(steps, 'Next');
  await page.getByText('Error: The list is full.').waitFor();

  // Nothing is pressed here: the open page has to find out by itself that registrations have
  // opened.
  await sandbox.change({ appStatus: { openBetaRegistration: true } });
  await heading(steps, 'We are on Open Beta!');
  await press(steps, 'Continue');
  await page.getByRole('button', { name: 'Enter your mobile number' }).waitFor();
});

// The sandbox is as closed as above; only the build's setting differs.
journey('a store build knows no beta', {}, async (steps) => {
  await steps.sandbox.change(closed);
  await verifyNumber(steps);
  await heading(steps, 'Create your 4-digit MPIN');
});
