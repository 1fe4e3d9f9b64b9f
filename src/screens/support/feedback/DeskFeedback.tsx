import { useEffect } from 'react';

import { useGoBack } from '../../../components/buttons/useGoBack';
import { SupportFeedbackStore } from '../../../stores/SupportFeedbackStore';
import { ChatFeedBack } from './ChatFeedBack';
import { ThankYouProvidingFeedBack } from './ThankYouProvidingFeedBack';

/** What follows the end of a chat. Every way out of it leaves the chat, too. */
export function DeskFeedback() {
  const goBack = useGoBack();

  // A push may lead away from an open question: the next chat must not ask it.
  useEffect(
    () => () => {
      SupportFeedbackStore.cloaseModalFeedBack();
      SupportFeedbackStore.closeModalProvidingFeedback();
    },
    [],
  );

  function closeFeedBack() {
    SupportFeedbackStore.cloaseModalFeedBack();
    goBack();
  }

  return (
    <>
      <ThankYouProvidingFeedBack />
      <ChatFeedBack onHide={closeFeedBack} />
    </>
  );
}
