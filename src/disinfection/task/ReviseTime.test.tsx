/*
 * Checks that leaving the date picker by either button, its wheels untouched, does not replace an
 * arrival time chosen earlier.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { OverlayHost } from '@/ui/components/overlay/rootOverlay';
import { press } from '../../../jest/user';
import { RestartTask } from './ReviseTime';

jest.mock('@/platform/datePicker', () => ({ DatePickerView: () => null }));

test.each(['取消', '确认'])(
  '"%s" without a turn of the wheels keeps the time chosen before',
  async (answer) => {
    const onTimeChange = jest.fn();
    const time = '2030-01-02 10:00:00';
    render(
      <OverlayHost>
        <RestartTask data={{ id: 7 }} time={time} onTimeChange={onTimeChange} />
      </OverlayHost>,
    );
    fireEvent.press(screen.getByLabelText('到店时间'));
    await press(answer, 0);
    // Calls that repeat the same time pass, and so does no call; only a different time fails.
    expect(onTimeChange.mock.calls.filter(([chosen]) => chosen !== time)).toEqual([]);
  },
);
