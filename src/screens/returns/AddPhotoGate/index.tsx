import { OrderYourBoxCard } from '@/components/returns/OrderYourBoxCard/OrderYourBoxCard';
import { StyledModal } from '@/ui/StyledModal/StyledModal';

/** Opens in place of the camera for a customer who has nothing to post about yet. */
export default function AddPhotoGate() {
  return (
    <StyledModal>
      <OrderYourBoxCard showHowItWorks notAllSetText />
    </StyledModal>
  );
}
