// Klarna in the browser's development build: metro.config.js puts it in the place of index.web.tsx.
import { useEffect, useImperativeHandle, useState } from 'react';
import { useCurrentRef } from '../useCurrentRef';
import type { KlarnaView as Door } from './types';

/**
 * Text of the panel, shown as its legend, its explanation and one radio button for each answer.
 */
const TITLE = 'Stand-in for Klarna';
const HINT = 'No money moves here. Choose what Klarna will answer.';
const ANSWERS = ['Approve', 'Decline'] as const;

export const KlarnaView: Door = ({ ref, clientToken, onLoaded, onAuthorized }) => {
  // Picking a radio button only changes this state; nothing is reported until the parent calls
  // authorize.
  const [answer, setAnswer] = useState<(typeof ANSWERS)[number]>('Approve');
  const loaded = useCurrentRef(onLoaded);
  // Nothing has to load, so readiness is reported from an effect, once the view is mounted.
  useEffect(() => loaded.current(), [loaded]);
  // Without a dependency list the handle is rebuilt after every render. With an empty list,
  // authorize would keep answering with the first render's 'Approve'.
  useImperativeHandle(ref, () => ({
    // For the client token 'abc', Approve gives 'approved_abc'; Decline gives undefined, which
    // stands for a refusal.
    authorize: () => onAuthorized(answer === 'Approve' ? `approved_${clientToken}` : undefined),
  }));
  return (
    <fieldset style={page}>
      <legend style={{ padding: '0 8px', fontWeight: 600 }}>{TITLE}</legend>
      <p style={{ margin: '0 0 8px' }}>{HINT}</p>
      {ANSWERS.map(name => (
        <label
          key={name}
          style={{ display: 'flex', alignItems: 'center', gap: 8, padding: '10px 0' }}
        >
          <input
            type="radio"
            style={{ margin: 0 }}
            name="klarna"
            checked={answer === name}
            onChange={() => setAnswer(name)}
          />
          {name}
        </label>
      ))}
    </fieldset>
  );
};

const page = {
  margin: 0,
  padding: 16,
  border: '1px dashed #8D8F98',
  borderRadius: 8,
  font: '15px/1.4 system-ui, sans-serif',
  color: '#000',
  colorScheme: 'light',
};
