import { useQuery } from '@apollo/client/react';
import { useEffect, useEffectEvent, useState } from 'react';

import { CheckInbox } from '../../components/overlays/CheckInbox';
import { showToast } from '../../components/overlays/toast';
import { FETCH_EMAIL_ADDRESS } from '../../graphql/EmailQueries';
import { useParams } from '../../navigation/useParams';
import { sendVerificationEmail } from '../../services/emailVerification';
import { errorText } from '../../utils/errorText';
import { withLoading } from '../../utils/flow';
import { wait } from '../../utils/wait';

/**
 * For a new user who asked at the end of the registration to verify the address at once.
 * What it has to say waits while another prompt is open: one question at a time.
 */
export function SendingVerificationEmail({ waits }: { waits: boolean }) {
  const { verifyEmail } = useParams('Dashboard') ?? {};
  const { data, loading } = useQuery(FETCH_EMAIL_ADDRESS);
  const [sent, setSent] = useState(false);
  const [notice, setNotice] = useState<string>();

  const send = useEffectEvent(() => {
    if (!verifyEmail) return;
    withLoading(sendVerificationEmail, 'veil')
      .then((result) => setNotice(result.notice))
      // The spinner leaves before the dialog comes.
      .then(() => wait(250))
      .then(() => setSent(true))
      .catch((failure) => showToast(`Error ${errorText(failure)}`));
  });
  // Once for each dashboard that opens.
  useEffect(() => send(), []);

  return <CheckInbox open={sent && !loading && !waits} close={() => setSent(false)} email={data?.fetchUserDataV2?.emailAddress ?? undefined} notice={notice} />;
}
