import { useSnapshot } from 'valtio';

import { DialogCard } from '../components/overlays/DialogCard';
import { QuestionStore } from '../stores/QuestionStore';

/** Draws what `QuestionStore` asks. Only an answer closes it, or that there is nothing left to ask. */
export function QuestionDialog() {
  const { open } = useSnapshot(QuestionStore.store);
  const buttons = open?.answers.map((label, index) => ({ label, plain: index > 0, onPress: () => QuestionStore.answer(label) }));
  return <DialogCard open={open !== null} title={open?.title ?? ''} text={open?.message} buttons={buttons} />;
}
