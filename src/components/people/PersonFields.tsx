/*
 * Lays out the inputs for a person's names and sex, with the birthday between them, in a
 * react-hook-form form that the caller owns. The inputs made here bind to it through `control`,
 * and `setFocus` moves the keyboard from first to middle to last name, then nickname and suffix.
 * The birthday comes as a finished element, so the caller binds it.
 */
import type { ReactNode } from 'react';
import type { FieldValues, Path, UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { space } from '../../assets/tokens';
import { FormTextField } from '../inputs/FormTextField';
import { SexField } from '../inputs/SexField';
import type { TextFieldProps } from '../inputs/TextField';
import { limits } from '../registration/profileRules';

type Form<Values extends FieldValues, Output> = Pick<UseFormReturn<Values, unknown, Output>, 'control' | 'setFocus'>;

/**
 * Names are plain strings cast to `Path` further down, so the compiler doesn't notice when a form
 * lacks one of these fields. Its values need `firstName`, `middleName`, `lastName`, `suffix`,
 * `sex` and the nickname under the chosen spelling.
 */
type InputProps<Values extends FieldValues, Output> = Omit<TextFieldProps, 'ref'> & {
  form: Form<Values, Output>;
  name: string;
  /** Where the keyboard's own key leads. */
  next?: string;
};

/** The keyboard's own key leads to another field. */
export const leadTo = (focus: () => void) => ({ returnKeyType: 'next', submitBehavior: 'submit', onSubmitEditing: focus }) as const;

/** A name, or a part of one. */
function FormInput<Values extends FieldValues, Output>({ form, name, next, ...rest }: InputProps<Values, Output>) {
  // Without `next` this is false, and spreading false adds no props: the suffix ends the chain
  // that way.
  const way = next !== undefined && leadTo(() => form.setFocus(next as Path<Values>));
  // `rest` comes last so that a caller's props win: the nickname's `limits.short` replaces
  // `limits.name`.
  return <FormTextField control={form.control} name={name as Path<Values>} autoCapitalize="words" autoCorrect={false} maxLength={limits.name} {...way} {...rest} />;
}

type Props<Values extends FieldValues, Output> = {
  form: Form<Values, Output>;
  /** What the form calls the nickname. */
  nickname?: 'nickname' | 'nickName';
  /** Somebody whose names the phone doesn't know. */
  ofDependent?: boolean;
  /** Of the names; see `TextField`. */
  format?: TextFieldProps['format'];
  birthday: ReactNode;
};

/** What every form asks of a person: names, birthday and sex. */
export function PersonFields<Values extends FieldValues, Output>({ form, nickname = 'nickname', ofDependent = false, format, birthday }: Props<Values, Output>) {
  const input = { form, format };
  // For a dependent `known('given-name')` gives "off", because autofill would offer the names of
  // the phone's owner.
  const known = (part: TextFieldProps['autoComplete']) => (ofDependent ? 'off' : part);
  const middle = ofDependent ? { label: 'Middle Name', placeholder: 'Middle name' } : { label: 'Middle name', placeholder: 'Middle Name' };
  // The last name leads to `nickname` as the form spells it. A fixed "nickname" would send the
  // focus to a field that a form with `nickName` doesn't have.
  return (
    <>
      <FormInput {...input} name="firstName" next="middleName" label="First Name" placeholder={ofDependent ? 'Given name' : 'First Name'} autoComplete={known('given-name')} />
      <FormInput {...input} name="middleName" next="lastName" {...middle} optional autoComplete={known('additional-name')} />
      <FormInput {...input} name="lastName" next={nickname} label="Last Name" placeholder={ofDependent ? 'Last name' : 'Last Name'} autoComplete={known('family-name')} />
      <View style={styles.pair}>
        <View style={styles.half}>
          <FormInput {...input} name={nickname} next="suffix" label="Nickname" placeholder="Nickname" maxLength={limits.short} autoComplete="off" />
        </View>
        <View style={styles.half}>
          <FormInput {...input} name="suffix" label="Suffix" placeholder="ex. Jr., I, II, III, Sr." optional maxLength={limits.short} autoComplete="off" />
        </View>
      </View>
      {birthday}
      <SexField control={form.control} name={'sex' as Path<Values>} ruled={ofDependent} />
    </>
  );
}

const styles = StyleSheet.create({ pair: { flexDirection: 'row', gap: space(3) }, half: { flex: 1 } });
