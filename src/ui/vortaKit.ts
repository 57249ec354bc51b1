/** The repair app's kit. Its screens and features import from here. */
export { Upload } from '@/components/Uploader/Upload';
export { Uploader } from '@/components/Uploader/Uploader';
export {
  Accordion,
  AccordionContent,
  AccordionItem,
  AccordionTrigger,
} from './components/accordion/Accordion';
export { AlertDialog } from './components/alertDialog/AlertDialog';
export { VortaApiProvider as ApiProvider } from './components/apiProvider/VortaApiProvider';
export { Avatar } from './components/avatar/Avatar';
export { Button, buttonTextVariants, buttonVariants } from './components/button/Button';
export {
  CardContent,
  CardDescription,
  CardFooter,
  CardHeader,
  CardTitle,
  VortaCard as Card,
} from './components/card/VortaCard';
export { Cell } from './components/cell/Cell';
export { CellGroup } from './components/cell/CellGroup';
export { VortaCheckbox as Checkbox } from './components/checkbox/VortaCheckbox';
export { ComposeProviders } from './components/composeProviders/ComposeProviders';
export { VortaEllipsis as Ellipsis } from './components/ellipsis/VortaEllipsis';
export { VortaEmpty as Empty } from './components/empty/VortaEmpty';
export { ErrorHandler } from './components/errorHandler/ErrorHandler';
export { Icon } from './components/icon/Icon';
export { VortaImage as Image } from './components/image/Image';
export { SearchInput } from './components/input/SearchInput';
export { VortaInput as Input } from './components/input/VortaInput';
export { Loading } from './components/loading/Loading';
export { Picker } from './components/picker/Picker';
export { PickerView } from './components/pickerView/PickerView';
export { Overlay } from './components/popup/Overlay';
export { Popup } from './components/popup/Popup';
export { Portal } from './components/portal/Portal';
export { Progress } from './components/progress/Progress';
export { Separator } from './components/separator/Separator';
export { ActionSheet } from './components/sheet/ActionSheet';
export { FocusStatusBar } from './components/statusBar/FocusStatusBar';
export { SwipeAction } from './components/swipeAction/SwipeAction';
export { SwipeActionProvider } from './components/swipeAction/SwipeActionProvider';
export { VortaTabBar as TabBar } from './components/tabBar/VortaTabBar';
export { Text, TextClassContext } from './components/text/Text';
export { Textarea } from './components/textarea/Textarea';
export { VortaTimeLine as TimeLine } from './components/timeLine/VortaTimeLine';
export { Toast } from './components/toast/Toast';
