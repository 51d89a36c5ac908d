/*
 * Keeps the chosen size as a draft, and hands it to the caller's `onChange` only when the sheet
 * submits.
 */
import { useState } from 'react';
import {
  hasPreferenceChanges,
  SizeSelectSheet,
} from '@/components/onboarding/sizes/SizeSelectSheet';
import { useNavigationParam } from '@/hooks/core/navigation';

/** Picks one of the sizes that its caller offers. */
export default function SizeSelect() {
  const value = useNavigationParam('SizeSelect', 'value') ?? [];
  const onChange = useNavigationParam('SizeSelect', 'onChange');
  // Starts from the caller's value, which stays untouched for comparison; a press replaces the
  // whole selection, so at most one newly picked size is held.
  const [selection, setSelection] = useState(value);
  return (
    <SizeSelectSheet
      label={useNavigationParam('SizeSelect', 'label')}
      options={useNavigationParam('SizeSelect', 'options') ?? []}
      state={selection}
      onItemPress={size => setSelection([size])}
      isSubmitEnabled={hasPreferenceChanges(selection, value)}
      handleSubmit={() => onChange?.(selection)}
    />
  );
}
