export { AllScreens as AppScreens } from './AllScreens';
