export { NoCameraPermissions as default } from '@/components/camera/NoPermission/NoCameraPermissions';
