/*
 * Pins down the exact set of names that each of three modules exports. A list is one string split
 * at white space and compared with the keys of the module's namespace object, so an added export
 * fails as much as a missing one. What stands in `common` is demanded of two of the modules at
 * once.
 */
import * as appUi from './appUi';
import * as componentLibrary from './componentLibrary';
import * as vortaKit from './vortaKit';

// Screens of both apps are written against these names.
const common = `AlertDialog ActionSheet Button buttonTextVariants buttonVariants Cell CellGroup Checkbox Empty Icon
  Image Loading Overlay Picker PickerView Popup Portal Separator TabBar Text TextClassContext Toast Upload Uploader`;

test.each([
  [
    'appUi',
    appUi,
    `Accordion AccordionContent AccordionItem AccordionTrigger actionSheet ActionSheetListItem ApiProvider
    BottomSheet Button buttonTextVariants buttonVariants Card Carousel ComposeProviders compressImage
    DateTimePickerComponents Ellipsis Empty EmptyRefresh ErrorHandler FocusStatusBar hideLoading hideToast
    showLoading showToast Icon Image Input LinearGradient ListItem Loading Mask Notification Popup
    PreviewComponent previewImage previewPdf previewVideo RadioButton RadioGroup RadioGroupItem RootView Select
    SelectContent SelectGroup SelectItem SelectLabel SelectScrollDownButton SelectScrollUpButton SelectSeparator
    SelectTrigger SelectValue Separator showDatePicker showDateTimePicker showFilerModal showModal
    showPermissionToast showUpdateDialog showUpdateSheet SideBar SimpleTabs Switch TabBar Tabs Text
    TextClassContext Textarea TypeSelected VerificationCode Video WatermarkView WebView WrapAuthorization`,
  ],
  [
    'componentLibrary',
    componentLibrary,
    `${common} Badge DatePicker DatePickerView Divider Dropdown Result Selector Sidebar Tabs TextArea Tree
    WaterMark`,
  ],
  [
    'vortaKit',
    vortaKit,
    `${common} Accordion AccordionContent AccordionItem AccordionTrigger ApiProvider Avatar Card CardContent
    CardDescription CardFooter CardHeader CardTitle ComposeProviders DeviceItem DeviceList Ellipsis ErrorHandler
    FocusStatusBar Input Progress SearchInput SwipeAction SwipeActionProvider Textarea
    TimeLine SubmitButtonContainer`,
  ],
])('%s offers exactly the agreed members', (_name, surface, names) => {
  // An exported type leaves no key here at run time, so it has no place in the lists.
  const members = new Map<string, unknown>(Object.entries(surface));
  // Sorting makes the order in the lists free. A name listed twice still fails, for example one
  // that stands in `common` and again in a module's own part.
  expect([...members.keys()].sort()).toEqual(names.split(/\s+/).sort());
  // A name can be exported and still hold nothing, which comparing names would miss.
  expect([...members.values()]).not.toContain(undefined);
});
