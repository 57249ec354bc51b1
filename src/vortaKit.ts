/** The repair app's build of the kit, under the names agreed for it. */
export { Upload } from '@/components/Uploader/Upload';
export { Uploader } from '@/components/Uploader/Uploader';
export {
  Accordion,
  AccordionContent,
  AccordionItem,
  AccordionTrigger,
} from './ui/components/accordion/Accordion';
export { AlertDialog } from './ui/components/alertDialog/AlertDialog';
export { VortaApiProvider as ApiProvider } from './ui/components/apiProvider/VortaApiProvider';
export { Avatar } from './ui/components/avatar/Avatar';
export { Button, buttonTextVariants, buttonVariants } from './ui/components/button/Button';
export { SubmitButtonContainer } from './ui/components/button/SubmitButtonContainer';
export {
  CardContent,
  CardDescription,
  CardFooter,
  CardHeader,
  CardTitle,
  VortaCard as Card,
} from './ui/components/card/VortaCard';
export { Cell } from './ui/components/cell/Cell';
export { CellGroup } from './ui/components/cell/CellGroup';
export { VortaCheckbox as Checkbox } from './ui/components/checkbox/VortaCheckbox';
export { ComposeProviders } from './ui/components/composeProviders/ComposeProviders';
export { DeviceItem } from './ui/components/deviceList/DeviceItem';
export { DeviceList } from './ui/components/deviceList/DeviceList';
export { VortaEllipsis as Ellipsis } from './ui/components/ellipsis/VortaEllipsis';
export { VortaEmpty as Empty } from './ui/components/empty/VortaEmpty';
export { ErrorHandler } from './ui/components/errorHandler/ErrorHandler';
export { Icon } from './ui/components/icon/Icon';
export { VortaImage as Image } from './ui/components/image/Image';
export { SearchInput } from './ui/components/input/SearchInput';
export { VortaInput as Input } from './ui/components/input/VortaInput';
export { Loading } from './ui/components/loading/Loading';
export { Picker } from './ui/components/picker/Picker';
export { PickerView } from './ui/components/pickerView/PickerView';
export { Overlay } from './ui/components/popup/Overlay';
export { Popup } from './ui/components/popup/Popup';
export { Portal } from './ui/components/portal/Portal';
export { Progress } from './ui/components/progress/Progress';
export { Separator } from './ui/components/separator/Separator';
export { ActionSheet } from './ui/components/sheet/ActionSheet';
export { FocusStatusBar } from './ui/components/statusBar/FocusStatusBar';
export { SwipeAction } from './ui/components/swipeAction/SwipeAction';
export { SwipeActionProvider } from './ui/components/swipeAction/SwipeActionProvider';
export { VortaTabBar as TabBar } from './ui/components/tabBar/VortaTabBar';
export { Text, TextClassContext } from './ui/components/text/Text';
export { Textarea } from './ui/components/textarea/Textarea';
export { VortaTimeLine as TimeLine } from './ui/components/timeLine/VortaTimeLine';
export { Toast } from './ui/components/toast/Toast';
