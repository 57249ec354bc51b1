/** The main app's overlays, root layers and app-level components. Screens and features import from here. */

export { VideoView as Video } from '@/platform/video';
export { RootView } from '@/RootView';
export { ApiProvider } from '@/shell/ApiProvider';
export { WrapAuthorization } from '@/shell/guard/WrapAuthorization';
export { WebView } from '@/shell/webView/WebView';
export {
  Accordion,
  AccordionContent,
  AccordionItem,
  AccordionTrigger,
} from './components/accordion/Accordion';
export { ActionSheetListItem } from './components/actionSheet/ActionSheetListItem';
export { actionSheet } from './components/actionSheet/actionSheet';
export { AppIcon as Icon } from './components/appIcon/AppIcon';
export { BottomSheet } from './components/bottomSheet/BottomSheet';
export { Button, buttonTextVariants, buttonVariants } from './components/button/Button';
export { Card } from './components/card/Card';
export { ListItem } from './components/card/ListItem';
export { Carousel } from './components/carousel/Carousel';
export { ComposeProviders } from './components/composeProviders/ComposeProviders';
export { showDatePicker } from './components/datePickerSheet/showDatePicker';
export { Ellipsis } from './components/ellipsis/Ellipsis';
export { Empty } from './components/empty/Empty';
export { EmptyRefresh } from './components/empty/EmptyRefresh';
export { ErrorHandler } from './components/errorHandler/ErrorHandler';
export { showFilerModal } from './components/filterDrawer/showFilerModal';
export { CachedImage as Image } from './components/image/CachedImage';
export { Input } from './components/input/Input';
export { VerificationCode } from './components/input/VerificationCode';
export { LinearGradient } from './components/linearGradient/LinearGradient';
export { Mask } from './components/mask/Mask';
export { hideLoading, hideToast, showLoading, showModal, showToast } from './components/modal/showModal';
export { Popup } from './components/modalPopup/Popup';
export { Notification } from './components/notification/Notification';
export { PreviewComponent } from './components/preview/PreviewComponent';
export { previewImage, previewPdf, previewVideo } from './components/preview/previews';
export { WatermarkView } from './components/preview/WatermarkView';
export { RadioButton } from './components/radioGroup/RadioButton';
export { RadioGroup } from './components/radioGroup/RadioGroup';
export { RadioGroupItem } from './components/radioGroup/RadioGroupItem';
export { DateTimePickerComponents } from './components/rangeCalendar/DateTimePickerComponents';
export { showDateTimePicker } from './components/rangeCalendar/showDateTimePicker';
export {
  Select,
  SelectContent,
  SelectGroup,
  SelectItem,
  SelectLabel,
  SelectScrollDownButton,
  SelectScrollUpButton,
  SelectSeparator,
  SelectTrigger,
  SelectValue,
} from './components/select/Select';
export { Separator } from './components/separator/Separator';
export { SideBar } from './components/sideBarSheet/SideBar';
export { FocusStatusBar } from './components/statusBar/FocusStatusBar';
export { Switch } from './components/switch/Switch';
export { SimpleTabs } from './components/tabs/SimpleTabs';
export { TabBar } from './components/tabs/TabBar';
export { Tabs } from './components/tabs/Tabs';
export { Text, TextClassContext } from './components/text/Text';
export { Textarea } from './components/textarea/Textarea';
export { LoadingView as Loading } from './components/toastOverlay/LoadingView';
export { showPermissionToast } from './components/toastOverlay/permissionToast';
export { TypeSelected } from './components/typeSelected/TypeSelected';
export { compressImage } from './images/compressImage';
