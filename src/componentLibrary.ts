/**
 * The main app's component library, under the names agreed for it. Members of the same names in `appUi` are other
 * components.
 */
export { Upload, Uploader } from '@/components/Uploader';
export { AlertDialog } from './ui/components/alertDialog/AlertDialog';
export { Badge } from './ui/components/badge/Badge';
export {
  LibraryButton as Button,
  libraryButtonTextVariants as buttonTextVariants,
  libraryButtonVariants as buttonVariants,
} from './ui/components/button/LibraryButton';
export { Cell } from './ui/components/cell/Cell';
export { CellGroup } from './ui/components/cell/CellGroup';
export { Checkbox } from './ui/components/checkbox/Checkbox';
export { DatePicker } from './ui/components/datePicker/DatePicker';
export { DatePickerView } from './ui/components/datePickerView/DatePickerView';
export { Divider } from './ui/components/divider/Divider';
export { Dropdown } from './ui/components/dropdown/Dropdown';
export { LibraryEmpty as Empty } from './ui/components/empty/LibraryEmpty';
export { Icon } from './ui/components/icon/Icon';
export { Image } from './ui/components/image/Image';
export { Loading } from './ui/components/loading/Loading';
export { Picker } from './ui/components/picker/Picker';
export { PickerView } from './ui/components/pickerView/PickerView';
export { Overlay } from './ui/components/popup/Overlay';
export { Popup } from './ui/components/popup/Popup';
export { Portal } from './ui/components/portal/Portal';
export { Result } from './ui/components/result/Result';
export { Selector } from './ui/components/selector/Selector';
export { LibrarySeparator as Separator } from './ui/components/separator/LibrarySeparator';
export { ActionSheet } from './ui/components/sheet/ActionSheet';
export { Sidebar } from './ui/components/sidebar/Sidebar';
export { VortaTabBar as TabBar } from './ui/components/tabBar/VortaTabBar';
export { LibraryTabs as Tabs } from './ui/components/tabs/LibraryTabs';
export { Text, TextClassContext } from './ui/components/text/Text';
export { Textarea as TextArea } from './ui/components/textarea/Textarea';
export { Toast } from './ui/components/toast/Toast';
export { Tree } from './ui/components/tree/Tree';
export { WaterMark } from './ui/components/waterMark/WaterMark';
