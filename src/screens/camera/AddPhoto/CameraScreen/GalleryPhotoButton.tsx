import { pickerOptions } from '@/config/capture';
import { useAction } from '@/hooks/core/store';
import { photo } from '@/state/camera/photo';
import { GalleryButton } from './GalleryButton';
import { useGallery } from './useGallery';

export function GalleryPhotoButton() {
  const setPhoto = useAction(photo.creators.setPhoto);
  return <GalleryButton {...useGallery({ options: pickerOptions, onSuccess: setPhoto })} />;
}
