import type { FieldValues, UseFormHandleSubmit } from 'react-hook-form';

/** What a form holds, once all of it is valid. Otherwise nothing: the form says what is missing. */
export const validValues = <Input extends FieldValues, Output>(handleSubmit: UseFormHandleSubmit<Input, Output>) =>
  new Promise<Output | void>((end, fail) => handleSubmit(end, () => end())().catch(fail));
