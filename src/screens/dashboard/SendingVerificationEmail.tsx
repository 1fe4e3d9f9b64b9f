import { useQuery } from '@apollo/client/react';
import { useEffect, useEffectEvent, useState } from 'react';

import { CheckInbox } from '../../components/overlays/CheckInbox';
import { Layer } from '../../components/overlays/Layer';
import { LoadingBand } from '../../components/overlays/LoadingSpinner';
import { showToast } from '../../components/overlays/toast';
import { FETCH_EMAIL_ADDRESS } from '../../graphql/EmailQueries';
import { useParams } from '../../navigation/useParams';
import { sendVerificationEmail } from '../../services/emailVerification';
import { LONGEST_LOADING } from '../../stores/LoadingStore';
import { errorText } from '../../utils/errorText';
import { wait } from '../../utils/wait';

/**
 * For a new user who asked at the end of the registration to verify the address at once.
 * What it has to say waits while another prompt is open: one question at a time.
 */
export function SendingVerificationEmail({ waits }: { waits: boolean }) {
  const { verifyEmail } = useParams('Dashboard') ?? {};
  const { data, loading } = useQuery(FETCH_EMAIL_ADDRESS);
  const [isSending, setSending] = useState(verifyEmail === true);
  const [sent, setSent] = useState(false);
  const [notice, setNotice] = useState<string>();

  const send = useEffectEvent(() => {
    if (!verifyEmail) return;
    const longest = setTimeout(() => setSending(false), LONGEST_LOADING);
    sendVerificationEmail()
      .finally(() => {
        clearTimeout(longest);
        setSending(false);
      })
      .then(setNotice)
      // The spinner leaves before the dialog comes.
      .then(() => wait(250))
      .then(() => setSent(true))
      .catch((failure) => showToast(`Error ${errorText(failure)}`));
  });
  // Once for each dashboard that opens.
  useEffect(() => send(), []);

  return (
    <>
      <Layer open={isSending} motion="none" label="Loading">
        <LoadingBand />
      </Layer>
      <CheckInbox open={sent && !loading && !waits} close={() => setSent(false)} email={data?.fetchUserDataV2?.emailAddress ?? undefined} notice={notice} />
    </>
  );
}
