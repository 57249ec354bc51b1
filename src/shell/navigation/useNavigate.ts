import { useNavigation } from '@react-navigation/native';

/** The navigation of the calling screen. */
export const useNavigate = () => ({ navigation: useNavigation() });
