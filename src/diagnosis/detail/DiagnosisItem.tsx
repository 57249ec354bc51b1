import { type RefObject, useState } from 'react';
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { getArrowOutline, Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { CategoryEnum } from '../diagnosisEnums';
import { type CategoryGroup, categoryTitleMap, type IndicatorEntry } from './categoryGroups';
import type { ReadingPopupHandle } from './Popup';
import { ScoreRelationDetail } from './ScoreRelationDetail';
import { valueText } from './verdicts';

interface DiagnosisItemProps {
  item: CategoryGroup;
  isGrayUser: boolean;
  /** Shows how a score is reached. */
  popupRef: RefObject<ReadingPopupHandle | null>;
}

const scores = { names: ['指标', '得分', '分数关联明细'], widths: ['w-[30%]', 'w-1/4', 'w-[45%]'] };
const costs = { names: ['指标', '实际值', '目标值'], widths: ['w-[30%]', 'w-[35%]', 'w-[35%]'] };

/** The indicators of one category as a table. */
export function DiagnosisItem({ item, isGrayUser, popupRef }: DiagnosisItemProps) {
  const { diagnosticCategory = '', additionalInfo } = item;
  const isCost = diagnosticCategory === CategoryEnum.成本;
  const { names, widths } = isCost ? costs : scores;
  const [isOpen, setOpen] = useState(true);
  return (
    <View className="mx-3 mb-3 rounded-xl bg-white p-3">
      <View className="flex-row items-center justify-between gap-3">
        <Text className="flex-1 font-medium">{categoryTitleMap[diagnosticCategory]}</Text>
        <Pressable
          role="button"
          aria-expanded={isOpen}
          hitSlop={12}
          className="flex-row items-center gap-1 active:opacity-60"
          onPress={() => setOpen(!isOpen)}
        >
          <Text className={cn('text-sm', isOpen ? 'text-hint' : 'text-primary')}>
            {isOpen ? '收起' : '展开'}
          </Text>
          <Icon
            name={getArrowOutline(isOpen ? 'up' : 'down')}
            className={cn('size-4', isOpen ? 'fill-hint' : 'fill-primary')}
          />
        </Pressable>
      </View>
      {isCost && (
        <Text className="mt-1 text-xs text-required">以下指标项不记录门店等级分计算，仅作展示供参考了解</Text>
      )}
      {isOpen && (
        <View className="mt-3 overflow-hidden rounded-lg border border-rule">
          <View className="flex-row bg-panel">
            {names.map((name, column) => (
              <Text key={name} className={cn('px-2 py-2 text-xs text-hint', widths[column])}>
                {name}
              </Text>
            ))}
          </View>
          {additionalInfo.map((entry, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: types may repeat, and rows hold no state.
            <View key={index} className="flex-row border-t border-rule">
              <View className={cn('px-2 py-2', widths[0])}>
                <IndicatorName entry={entry} popupRef={popupRef} />
              </View>
              <Text className={cn('px-2 py-2 text-xs', widths[1])}>{valueText(entry)}</Text>
              <View className={cn('px-2 py-2', widths[2])}>
                <ScoreRelationDetail entry={entry} isGrayUser={isGrayUser} />
              </View>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

interface IndicatorNameProps extends Pick<DiagnosisItemProps, 'popupRef'> {
  entry: IndicatorEntry;
}

function IndicatorName({ entry, popupRef }: IndicatorNameProps) {
  const { diagnosticTypeName: name = '', scoringFormula } = entry;
  if (!scoringFormula) return <Text className="text-xs">{name}</Text>;
  return (
    <Pressable
      role="button"
      aria-label={`${name}评分说明`}
      hitSlop={8}
      className="flex-row items-center gap-1 active:opacity-60"
      onPress={() =>
        popupRef.current?.onOpen({ title: name, children: <Text className="text-sm">{scoringFormula}</Text> })
      }
    >
      <Text className="shrink text-xs">{name}</Text>
      <Icon name="dqp-warn" className="size-3.5 fill-hint" />
    </Pressable>
  );
}
