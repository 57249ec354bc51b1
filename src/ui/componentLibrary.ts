/** The main app's component library. Members of the same names in `appUi` are other components. */
export { Upload, Uploader } from '@/components/Uploader';
export { AlertDialog } from './components/alertDialog/AlertDialog';
export { Badge } from './components/badge/Badge';
export {
  LibraryButton as Button,
  libraryButtonTextVariants as buttonTextVariants,
  libraryButtonVariants as buttonVariants,
} from './components/button/LibraryButton';
export { Cell } from './components/cell/Cell';
export { CellGroup } from './components/cell/CellGroup';
export { Checkbox } from './components/checkbox/Checkbox';
export { DatePicker } from './components/datePicker/DatePicker';
export { DatePickerView } from './components/datePickerView/DatePickerView';
export { Divider } from './components/divider/Divider';
export { Dropdown } from './components/dropdown/Dropdown';
export { LibraryEmpty as Empty } from './components/empty/LibraryEmpty';
export { Icon } from './components/icon/Icon';
export { Image } from './components/image/Image';
export { Loading } from './components/loading/Loading';
export { Picker } from './components/picker/Picker';
export { PickerView } from './components/pickerView/PickerView';
export { Overlay } from './components/popup/Overlay';
export { Popup } from './components/popup/Popup';
export { Portal } from './components/portal/Portal';
export { Result } from './components/result/Result';
export { Selector } from './components/selector/Selector';
export { LibrarySeparator as Separator } from './components/separator/LibrarySeparator';
export { ActionSheet } from './components/sheet/ActionSheet';
export { Sidebar } from './components/sidebar/Sidebar';
export { VortaTabBar as TabBar } from './components/tabBar/VortaTabBar';
export { LibraryTabs as Tabs } from './components/tabs/LibraryTabs';
export { Text, TextClassContext } from './components/text/Text';
export { Textarea as TextArea } from './components/textarea/Textarea';
export { Toast } from './components/toast/Toast';
export { Tree } from './components/tree/Tree';
export { WaterMark } from './components/waterMark/WaterMark';
