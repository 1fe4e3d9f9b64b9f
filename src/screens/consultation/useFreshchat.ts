import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { FETCH_USER_DATA_V2 } from '../../graphql/AccountQueries';
import { GET_USER_DEPENDENTS } from '../../graphql/DependentQueries';
import { supportChat } from '../../platform/supportChat';
import { client } from '../../services/client';

async function identify(patientId: string): Promise<void> {
  const fresh = { fetchPolicy: 'network-only' } as const;
  const [account, family] = await Promise.all([client.query({ query: FETCH_USER_DATA_V2, ...fresh }), client.query({ query: GET_USER_DEPENDENTS, ...fresh })]);
  const holder = account.data?.fetchUserDataV2;
  const dependents = family.data?.getUserDependents;
  const patient = patientId === holder?._id || !dependents ? holder : dependents.find(({ _id }) => _id === patientId);
  supportChat.setUser({
    firstName: patient?.firstName ?? '',
    lastName: patient?.lastName ?? '',
    email: holder?.emailAddress ?? '',
    phone: holder?.mobileNumber?.number ?? '',
    phoneCountryCode: '63',
  });
}

/**
 * The chat with a general practitioner, which an outside service shows over the app. It closes with its screen, unless
 * the consultation is over: nothing else leads back to what the doctor wrote.
 */
export function useFreshchat(isOver = false) {
  const leave = useEffectEvent(() => {
    if (!isOver) supportChat.dismiss();
  });
  // What opens above the screen would lie below this view.
  const [shown, setShown] = useState<string[]>();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!shown || !isFocused) return undefined;
    supportChat.showConversations(shown);
    return () => leave();
  }, [shown, isFocused]);

  return {
    isShown: shown !== undefined,
    /** Opens the conversations that carry these tags, as the patient; without tags none. Raises why it couldn't. */
    async show(patientId: string, tags?: string[]): Promise<void> {
      await identify(patientId);
      if (tags) setShown([...tags]);
    },
  };
}
