import { callIcon, chatIcon, videoIcon } from '../../assets/images/images';

const icons: [word: string, icon: number][] = [
  ['call', callIcon],
  ['video', videoIcon],
  ['chat', chatIcon],
  ['voice', callIcon],
];

/** The picture of what a plan brings, by the first of these words in its name. */
export const benefitIcon = (name: unknown): number | undefined =>
  typeof name === 'string' ? icons.find(([word]) => name.toLowerCase().includes(word))?.[1] : undefined;
