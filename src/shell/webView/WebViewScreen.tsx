export { PlaceholderScreen as WebViewScreen } from '../routes/PlaceholderScreen';
