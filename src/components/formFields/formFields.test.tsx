/*
 * Drives the fields through a real form by presses and typed text, and checks what the form holds
 * under `x` and what the screen shows. `setUp` renders one field within the providers and overlay
 * hosts it needs, and gives access to the form's value and submission. The photo tests mock the
 * camera and the object storage and set the service's answers, so that the steps between them run
 * as in the app.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { type FieldValues, type UseFormReturn, useForm } from 'react-hook-form';
import { camera } from '@/platform/camera';
import { host as phoneFiles } from '@/platform/files/index.web';
import { objectStorage } from '@/platform/objectStorage';
import { OverlayHost } from '@/ui/components/overlay/rootOverlay';
import { Portal } from '@/ui/components/portal/Portal';
import { allowUploads, playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import formFields, { FormProvider } from '.';

interface FormProps {
  defaultValues?: FieldValues;
  children: ReactNode;
  onForm: (form: UseFormReturn) => void;
}

/**
 * Made outside the component, because a client created during render would lose its cache with
 * each new render.
 */
const client = new QueryClient();

function Form({ defaultValues, children, onForm }: FormProps) {
  const form = useForm({ defaultValues });
  // Runs on each render, so `setUp` holds the form of the latest one.
  onForm(form);
  return (
    <QueryClientProvider client={client}>
      <OverlayHost>
        <FormProvider value={{ form }}>{children}</FormProvider>
        <Portal.Host />
      </OverlayHost>
    </QueryClientProvider>
  );
}

const setUp = (field: ReactNode, defaultValues?: FieldValues) => {
  let form: UseFormReturn | undefined;
  render(
    <Form
      defaultValues={defaultValues}
      onForm={(made) => {
        form = made;
      }}
    >
      {field}
    </Form>,
  );
  return {
    // Reads the form when called, so a test can compare the value before and after a press.
    value: () => form?.getValues('x'),
    // Submitting is what triggers the first validation; the async `act` lets the errors render
    // before the test looks for them.
    submit: () => act(async () => form?.handleSubmit(() => undefined)()),
  };
};

// Spies set in one test, such as the silenced console, must not reach the next.
afterEach(() => jest.restoreAllMocks());

// The asterisk takes `true` or an object whose `value` is true; a bare message string brings none.
test.each([
  [{ required: true }, true],
  [{ required: { value: true, message: '请填写其他原因' } }, true],
  [{ required: { value: false, message: '请填写其他原因' } }, false],
  [{ required: '请填写其他原因' }, false],
  [undefined, false],
])('with the rules %j the label has an asterisk: %s', (rules, isMarked) => {
  setUp(<formFields.Input name="x" label="其他原因" rules={rules} />);
  expect(screen.queryByText('*') !== null).toBe(isMarked);
});

test('a text is held as typed, and a missing one is told with its message', async () => {
  const { value, submit } = setUp(
    <formFields.Input
      name="x"
      rules={{ required: { value: true, message: '请填写详情说明' } }}
      inputOptions={{ placeholder: '详情' }}
    />,
  );
  await submit();
  expect(screen.getByText('请填写详情说明')).toBeOnTheScreen();
  // The spaces around the text check that nothing trims it. Once a submission has failed,
  // react-hook-form validates again on change, so the message goes without a second submission.
  await act(async () => fireEvent.changeText(screen.getByPlaceholderText('详情'), ' 漏水 '));
  expect(value()).toBe(' 漏水 ');
  expect(screen.queryByText('请填写详情说明')).toBeNull();
});

const options = [
  { label: '甲', value: 'A' },
  { label: '乙', value: 'B' },
];
const ticked = () => screen.queryAllByRole('checkbox', { checked: true }).length;

test('a group without a default starts empty and holds a list', async () => {
  const { value } = setUp(<formFields.Checkbox name="x" checkboxProps={{ multiple: true, options }} />);
  expect(ticked()).toBe(0);
  await press('甲');
  expect(value()).toEqual(['A']);
});

// Pressing the ticked option clears it, and the default `A` must not come back in its place.
test('a single choice with a default can be cleared', async () => {
  const { value } = setUp(<formFields.Checkbox name="x" defaultValue="A" checkboxProps={{ options }} />);
  expect(ticked()).toBe(1);
  await press('甲');
  expect([ticked(), value() ?? null]).toEqual([0, null]);
});

// Several values show as their count, with 0 for a missing list. A single one shows as its label,
// and `C`, which no option has, leaves nothing between the units.
test.each([
  [true, undefined, '已选择0个'],
  [true, ['A', 'B'], '已选择2个'],
  [false, 'B', '已选择乙个'],
  [false, 'C', '已选择个'],
])('a selector (several: %s) with %j shows %s', (multiple, value, text) => {
  setUp(
    <formFields.Selector
      name="x"
      label="抄送人"
      lefUnit="已选择"
      rightUnit="个"
      selectorOption={{ multiple, options }}
    />,
    { x: value },
  );
  expect(screen.getByText(text)).toBeOnTheScreen();
});

// Closing the sheet rejects the choice before `onChange` is reached. The second opening also
// proves that the row's run-once guard lets go after a rejection.
test('a selector takes the choice, and keeps the value when the user turns away', async () => {
  const { value } = setUp(
    <formFields.Selector name="x" label="抄送人" selectorOption={{ options, title: '名称' }} />,
  );
  await press('抄送人');
  await press(screen.getByLabelText('关闭'));
  expect(value()).toBeUndefined();
  await press('抄送人');
  await press(screen.getByLabelText('乙'), 0);
  expect(value()).toBe('B');
});

// The wheel confirms a list with one value per column, of which the field writes the first, here
// 1.
test('wheels write what is confirmed and nothing when cancelled', async () => {
  const { value } = setUp(
    <formFields.Picker
      name="x"
      label="整改期限"
      rightUnit="天"
      picker={{ columns: [{ label: '一', value: 1 }] }}
    />,
  );
  expect(screen.getByText('天')).toBeOnTheScreen();
  await press('整改期限');
  await press('取消');
  expect(value()).toBeUndefined();
  await press('整改期限');
  await press('确认');
  expect(value()).toBe(1);
  expect(screen.getByText('1天')).toBeOnTheScreen();
});

test('a date is held as text, however often its row was tapped', async () => {
  const { value } = setUp(
    <formFields.DatePicker
      name="x"
      label="截止时间"
      dateFormat="YYYY-MM-DD"
      datePicker={{ defaultValue: new Date(2025, 0, 31) }}
    />,
  );
  const row = screen.getByText('截止时间');
  // Both presses come within one `act`, before the sheet can cover the row. The guard has to drop
  // the second, or another sheet would still show its confirm button at the end.
  await act(async () => {
    fireEvent.press(row);
    fireEvent.press(row);
  });
  await settle(500);
  await press('确定');
  // Months of a `Date` count from 0, so `new Date(2025, 0, 31)` is the last day of January.
  expect(value()).toBe('2025-01-31');
  expect(screen.getByText('2025-01-31')).toBeOnTheScreen();
  expect(screen.queryByText('确定')).toBeNull();
});

describe('photos', () => {
  const photos = (
    <formFields.Photos name="x" label="照片" pickerType={['cameraPhoto']} rules={{ required: true }} />
  );

  // Registers a real blob first, so that the uri from the mocked camera leads to a file; its five
  // letters match `fileSize`.
  const shoot = async () => {
    const uri = phoneFiles.add(new Blob(['photo']), 'a.jpg');
    const asset = { uri, fileName: 'a.jpg', type: 'image/jpeg', width: 4, height: 3, fileSize: 5 };
    jest.spyOn(camera, 'launchCamera').mockResolvedValue({ assets: [asset] });
    await press(screen.getByLabelText('添加'), 0);
    await press('相机拍摄');
  };

  // Needed before each test, since `afterEach` takes the storage mock away again.
  beforeEach(() => {
    jest.spyOn(objectStorage, 'asyncUploadFile').mockResolvedValue(undefined);
    allowUploads();
  });

  test('are stored, registered and held by the form; deleting one leaves the others', async () => {
    let id = 0;
    playServices(() => {
      // Each registration gets the next number, so the ids tell the order in which files were
      // stored.
      id += 1;
      return {
        code: 200,
        // The service may leave out what kind of file it is.
        data: {
          id,
          name: `${id}.jpg`,
          url: 'u',
          snapshotUrl: 's',
          contentType: id > 1 ? 'image/jpeg' : undefined,
        },
      };
    });
    const { value } = setUp(photos);
    // Each shot is awaited before the next, which keeps the ids in the order 1, 2, 3.
    for (let count = 0; count < 3; count += 1) await shoot();
    const ids = () => value().map((item: { origin: { fileId: number } }) => item.origin.fileId);
    expect(ids()).toEqual([1, 2, 3]);
    expect(value()[0].origin).toEqual({
      fileId: 1,
      filename: '1.jpg',
      fileUrl: 'u',
      snapshotUrl: 's',
      type: 'image',
    });
    await press(screen.getAllByLabelText('删除')[1], 0);
    expect(ids()).toEqual([1, 3]);
    expect(screen.queryByText('上传中')).toBeNull();
  });

  // The service can fail by an answer with an error code or by a rejection; both have to end in
  // the same `error` entry.
  test.each([
    ['with words', () => ({ code: 500, message: '登记失败' })],
    ['without', () => Promise.reject(new Error('网络中断'))],
  ])(
    'that cannot be registered, %s, stay to be sent again and leave the screen free',
    async (_name, answer) => {
      playServices(answer);
      const { value } = setUp(photos);
      await shoot();
      expect(value()).toMatchObject([{ status: 'error' }]);
      expect(screen.queryByText('上传中')).toBeNull();
      // The retry must turn the same entry to `done` and not add a second. Its type follows the
      // service's `video/mp4`, although the file sent was a jpeg.
      playServices(() => ({ code: 200, data: { id: 7, name: 'a', url: 'u', contentType: 'video/mp4' } }));
      await press('点击重试');
      expect(value()).toMatchObject([{ status: 'done', origin: { fileId: 7, type: 'video' } }]);
    },
  );
});

test('a field needs a form around it', () => {
  // React logs errors thrown while rendering; the expected one would clutter the output.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  expect(() => render(<formFields.Input name="x" />)).toThrow(
    'useFormContext must be used within a FormProvider',
  );
});
