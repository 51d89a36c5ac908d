/*
 * Displays four inputs around one shared string: the outer two follow it, while the middle two
 * override it after the spread to hold a fixed state.
 */
import { useState } from 'react';
import { Input } from '@/ui/TextInput/Input';
import { PasswordInput } from '@/ui/TextInput/PasswordInput';

export function Fields() {
  const [value, setValue] = useState('');
  const field = { value, onChangeText: setValue };
  return (
    <>
      <Input {...field} placeholder="E-mail" />
      <Input {...field} value="ann@mivo.test" hasResetButton />
      <Input {...field} value="ann@" hasError />
      <Input {...field} Component={PasswordInput} placeholder="Password" />
    </>
  );
}
