import { useEffect } from 'react';

import { BaseScreen } from '../../../components/BaseScreen';
import { CommonHeader } from '../../../components/layout/CommonHeader';
import { showAlert } from '../../../platform/alert';
import { createChatClient } from '../../../platform/chat';
import { settings } from '../../../services/settings';
import { errorText } from '../../../utils/errorText';

/** Beside the person's own session, which it never touches. */
const client = createChatClient();

/** Opens a ticket in the name of the user whom the settings name, and greets. */
async function greet() {
  const { SENDBIRD_SUPPORT_USER_ID: userId, SENDBIRD_SUPPORT_ACCESS_TOKEN: accessToken } = settings;
  try {
    await client.connect(userId, accessToken);
  } catch (failure) {
    return showAlert({ title: `error${errorText(failure)}` });
  }
  const connection = client.connection();
  await connection.signInToDesk(accessToken);
  const { channelUrl } = await connection.createTicket({
    title: 'HELP',
    name: userId,
    groupKey: 'concierge',
    customFields: { 'patient-id': userId },
    priority: 'MEDIUM',
    relatedChannelUrls: [],
    botKey: '',
  });
  await connection.sendMessage(channelUrl, { message: 'Hello' }, () => undefined);
}

/** Tries the Desk out. Nothing leads here at present. */
export function ChatSupport() {
  useEffect(() => void greet().catch(console.warn), []);
  return (
    <BaseScreen enableInactivity>
      <CommonHeader />
    </BaseScreen>
  );
}
