/*
 * Lets the person enter the code sent to their number, in a layer that slides over the profile.
 * The parent owns the open state and the time of asking; this component supplies the calls that
 * check a code and ask for another.
 */
import { OtpEntry } from '../../../components/code/OtpEntry';
import { SentToMobile } from '../../../components/code/SentTo';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { Layer } from '../../../components/overlays/Layer';
import { PlainScreen } from '../../../components/PlainScreen';
import { AuthService } from '../../../services/AuthService';
import { askedCodes } from '../../../services/auth/askedCodes';
import { askForCode } from '../../../services/auth/askForCode';
import type { MobileNumberData } from '../../../services/auth/types';
import { confirmed } from '../../../services/failure';

type Props = {
  visible: boolean;
  askedAt?: number;
  mobileNumber: MobileNumberData;
  onSuccess: () => void;
  onClose: () => void;
};

/** The first proof on the way to a new MPIN: the code that was sent to the person's number. */
export function OtpValidate({ visible, askedAt, mobileNumber, onSuccess, onClose }: Props) {
  // A rejected reply has to leave as an error from `confirmed`, before the lines below it run.
  // `||` is used for the text so that an empty `errorMessage` also falls back to `message`.
  async function verify(code: string) {
    const reply = await AuthService.verifyLoginOTP(mobileNumber, code);
    // Where the backend gives two texts, this one is for people.
    confirmed({ ...reply, message: reply.errorMessage || reply.message });
    // The record of asked codes is dropped only after the code was accepted. `onSuccess` is then
    // returned, not called, which leaves the moment of moving on to `OtpEntry`.
    askedCodes.forget();
    return onSuccess;
  }

  return (
    <Layer open={visible} onBack={onClose} motion="slide">
      <PlainScreen>
        <KeyboardAvoidingWrapper scrollable={false}>
          <OtpEntry
            sentTo={<SentToMobile number={mobileNumber.number} />}
            askedAt={askedAt}
            verify={verify}
            resend={async () => confirmed(await askForCode('requestNewOTP', mobileNumber)).askedAt}
            onBack={onClose}
            checking="Verifiying OTP..."
          />
        </KeyboardAvoidingWrapper>
      </PlainScreen>
    </Layer>
  );
}
