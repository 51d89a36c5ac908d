export { NoCameraPermissions as default } from '@/components/camera/NoCameraPermissions';
