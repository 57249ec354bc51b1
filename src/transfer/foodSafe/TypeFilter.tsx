import dayjs from 'dayjs';
import { useRef } from 'react';
import { View } from 'react-native';
import { timeText } from '@/task/clock';
import { formatUtc } from '@/task/formatUtc';
import { pickDays } from '@/task/pickDays';
import type { ServiceId } from '@/task/types';
import { TypeSelected } from '@/ui/components/typeSelected/TypeSelected';
import { nameOf, type Person } from '../people/PersonList';
import { PersonnelFilter } from '../people/PersonnelFilter';
import type { PopupSheetHandle } from '../people/PopupSheet';
import { type FoodSafeApplyStatus, statusesOf } from './foodSafeApplyApi';

export interface FoodSafeFilters {
  status?: FoodSafeApplyStatus;
  applyUserId?: ServiceId;
}

/** When the applications were made, as UTC text. */
export interface ApplyDays {
  applyTimeBegin: string;
  applyTimeEnd: string;
}

interface TypeFilterProps {
  type?: string;
  filters: FoodSafeFilters;
  days: ApplyDays;
  /** The list can be narrowed down to one applicant. */
  hasApplicant: boolean;
  applicant?: Person;
  onChange: (change: Partial<FoodSafeFilters>) => void;
  onChooseDays: (days: ApplyDays) => void;
  onApplicantChange: (person?: Person) => void;
}

/** The filters above the list. A new one starts with the applications that wait. */
export function TypeFilter(props: TypeFilterProps) {
  const { type, filters, days, hasApplicant, applicant, onChange, onChooseDays, onApplicantChange } = props;
  const people = useRef<PopupSheetHandle>(null);
  const bounds = [days.applyTimeBegin, days.applyTimeEnd].map((time) => timeText(time, 'MM-DD'));

  const chooseTime = async () => {
    const picked = await pickDays({
      start: days.applyTimeBegin,
      end: days.applyTimeEnd,
      maxDate: dayjs().endOf('day'),
    });
    if (!picked) return;
    onChooseDays({
      applyTimeBegin: formatUtc(picked.start.startOf('day')),
      applyTimeEnd: formatUtc(picked.end.endOf('day')),
    });
  };
  return (
    <View className="flex-row gap-2 bg-white px-3 py-2">
      {hasApplicant && (
        <TypeSelected
          title={applicant ? nameOf(applicant) : '全部人员'}
          isClear={!!applicant}
          onPress={() => people.current?.onOpen()}
          onClear={() => onApplicantChange(undefined)}
        />
      )}
      <TypeSelected title={bounds.every(Boolean) ? bounds.join('/') : '申请时间'} onPress={chooseTime} />
      <TypeSelected
        title="状态"
        allowClear
        clearToInitial={false}
        initValue={filters.status}
        menuItems={statusesOf(type).map(({ label, value }) => ({ name: label, value }))}
        onChange={(status) => onChange({ status: status as FoodSafeApplyStatus | undefined })}
        onClear={() => onChange({ status: undefined })}
      />
      <PersonnelFilter popupSheetRef={people} userId={filters.applyUserId} onSelect={onApplicantChange} />
    </View>
  );
}
