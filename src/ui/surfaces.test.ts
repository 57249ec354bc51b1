/*
 * Loads the three kits whole and compares what they export with lists of names. Importing them is
 * part of the test: a module that fails to load fails every case. Types leave no trace at run
 * time, so only values are compared.
 */
import * as appUi from './appUi';
import * as componentLibrary from './componentLibrary';
import * as vortaKit from './vortaKit';

// Screens of both apps are written against these names.
const common = `AlertDialog ActionSheet Button buttonTextVariants buttonVariants Cell CellGroup Checkbox Empty Icon
  Image Loading Overlay Picker PickerView Popup Portal Separator TabBar Text TextClassContext Toast Upload Uploader`;

// Each row holds a label for the title, the loaded kit and its names; the last two kits add their
// own names to `common`.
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
    FocusStatusBar Input Progress SearchInput SubmitButtonContainer SwipeAction SwipeActionProvider Textarea
    TimeLine`,
  ],
])('%s offers members of the agreed names only, and each is there', (_name, surface, names) => {
  const members = Object.entries(surface);
  // The lists run over several lines, so they are split at any run of spaces and line breaks.
  const known = names.split(/\s+/);
  // Goes from exports to names: an export that is not listed, or whose value is undefined, appears
  // in the failure with its name.
  expect(members.filter(([name, member]) => !known.includes(name) || member === undefined)).toEqual([]);
  // A kit without exports would pass the check above, as nothing is left to filter.
  expect(members.length).toBeGreaterThan(0);
});
