/**
 * The main app's overlays, root layers and app-level components, under the names agreed for them. The app's own code
 * imports each from its own file.
 */

export { VideoView as Video } from '@/platform/video';
export { ApiProvider } from '@/shell/ApiProvider';
export { WrapAuthorization } from '@/shell/guard/WrapAuthorization';
export { WebView } from '@/shell/webView/WebView';
export { showUpdateDialog, showUpdateSheet } from './account/updates/updatePrompts';
export { RootView } from './RootView';
export {
  Accordion,
  AccordionContent,
  AccordionItem,
  AccordionTrigger,
} from './ui/components/accordion/Accordion';
export { ActionSheetListItem } from './ui/components/actionSheet/ActionSheetListItem';
export { actionSheet } from './ui/components/actionSheet/actionSheet';
export { AppIcon as Icon } from './ui/components/appIcon/AppIcon';
export { BottomSheet } from './ui/components/bottomSheet/BottomSheet';
export { Button, buttonTextVariants, buttonVariants } from './ui/components/button/Button';
export { Card } from './ui/components/card/Card';
export { ListItem } from './ui/components/card/ListItem';
export { Carousel } from './ui/components/carousel/Carousel';
export { ComposeProviders } from './ui/components/composeProviders/ComposeProviders';
export { showDatePicker } from './ui/components/datePickerSheet/showDatePicker';
export { Ellipsis } from './ui/components/ellipsis/Ellipsis';
export { Empty } from './ui/components/empty/Empty';
export { EmptyRefresh } from './ui/components/empty/EmptyRefresh';
export { ErrorHandler } from './ui/components/errorHandler/ErrorHandler';
export { showFilerModal } from './ui/components/filterDrawer/showFilerModal';
export { CachedImage as Image } from './ui/components/image/CachedImage';
export { Input } from './ui/components/input/Input';
export { VerificationCode } from './ui/components/input/VerificationCode';
export { LinearGradient } from './ui/components/linearGradient/LinearGradient';
export { Mask } from './ui/components/mask/Mask';
export { hideLoading, hideToast, showLoading, showModal, showToast } from './ui/components/modal/showModal';
export { Popup } from './ui/components/modalPopup/Popup';
export { Notification } from './ui/components/notification/Notification';
export { PreviewComponent } from './ui/components/preview/PreviewComponent';
export { previewImage, previewPdf, previewVideo } from './ui/components/preview/previews';
export { WatermarkView } from './ui/components/preview/WatermarkView';
export { RadioButton } from './ui/components/radioGroup/RadioButton';
export { RadioGroup } from './ui/components/radioGroup/RadioGroup';
export { RadioGroupItem } from './ui/components/radioGroup/RadioGroupItem';
export { DateTimePickerComponents } from './ui/components/rangeCalendar/DateTimePickerComponents';
export { showDateTimePicker } from './ui/components/rangeCalendar/showDateTimePicker';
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
} from './ui/components/select/Select';
export { Separator } from './ui/components/separator/Separator';
export { SideBar } from './ui/components/sideBarSheet/SideBar';
export { FocusStatusBar } from './ui/components/statusBar/FocusStatusBar';
export { Switch } from './ui/components/switch/Switch';
export { SimpleTabs } from './ui/components/tabs/SimpleTabs';
export { TabBar } from './ui/components/tabs/TabBar';
export { Tabs } from './ui/components/tabs/Tabs';
export { Text, TextClassContext } from './ui/components/text/Text';
export { Textarea } from './ui/components/textarea/Textarea';
export { LoadingView as Loading } from './ui/components/toastOverlay/LoadingView';
export { showPermissionToast } from './ui/components/toastOverlay/permissionToast';
export { TypeSelected } from './ui/components/typeSelected/TypeSelected';
export { compressImage } from './ui/images/compressImage';
