import { useNavigationParam } from '@/hooks/core/navigation';
import { InfoTextView } from './InfoTextView';

/** Explains something in the words of the screen that opens it. */
export default function InfoText() {
  const title = useNavigationParam('InfoText', 'title') ?? '';
  const text = useNavigationParam('InfoText', 'text', '');
  return <InfoTextView title={title} text={text} />;
}
