/*
 * Chooses and draws the block of facts in a task card. An element given by the caller wins;
 * otherwise a completed task gets its process history, and a task in another state gets the fact
 * table of its type. The tables hold labels and text getters, which factRows turns into rows for
 * RenderInfo to draw. The company link comes from a hook, so the components that need it call it
 * at their top and pass the result on to be merged into the company's row.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { Image, View } from 'react-native';
import reformed from '@/assets/images/disinfection/reformed.png';
import { Text } from '@/ui/components/text/Text';
import {
  dailyDisinfectionInfo,
  disinfectionInfo,
  exigencyDisinfectionInfo,
  operateInfoMap,
} from '../disinfectionDisplayTables';
import { formatTime } from '../processes';
import type { DisinfectionProcess, DisinfectionTask } from '../types';
import { factRows } from './factRows';
import { type InfoRow, RenderInfo, useLinkColor } from './RenderInfo';

interface InfoProps {
  dataSource: DisinfectionTask;
}

/** What a press on a task's company does: it opens its archive, once the task has one. */
export const useCompanyLink = ({ disinfectionCompanyId: id }: DisinfectionTask): Partial<InfoRow> => {
  const navigation = useNavigation();
  const valueColor = useLinkColor();
  // factRows spreads these fields over the company's row, so this colour replaces the one from the
  // fact table. Without a company id onPress is undefined, and the row is then drawn as plain
  // content instead of a Pressable.
  return {
    valueColor,
    onPress: id ? () => navigation.dispatch(StackActions.push('Archives', { id })) : undefined,
  };
};

export function DailyDisinfectionInfo({ dataSource }: InfoProps) {
  const { taskStatus } = dataSource;
  const company = useCompanyLink(dataSource);
  // WAIT keeps both facts, RUNNING drops shopStatus but keeps arriveTime, and COMPLETE drops both.
  const facts = dailyDisinfectionInfo.filter(({ key }) => {
    if (key === 'shopStatus') return taskStatus !== 'RUNNING' && taskStatus !== 'COMPLETE';
    return key !== 'arriveTime' || taskStatus !== 'COMPLETE';
  });
  return <RenderInfo options={factRows(dataSource, facts, company)} />;
}

export function ExigencyDisinfectionInfo({ dataSource }: InfoProps) {
  const company = useCompanyLink(dataSource);
  return <RenderInfo options={factRows(dataSource, exigencyDisinfectionInfo, company)} />;
}

/**
 * Spreading the name splits it by code points, so a character made of two UTF-16 units is not cut
 * in half. An empty name leaves the circle blank, and missing parts of the line are dropped before
 * joining, so no double spaces appear.
 */
const ProcessLine = ({ operatorName = '', createTime, operateAction }: DisinfectionProcess) => (
  <View className="flex-row items-center gap-2 py-1">
    <View className="size-5 items-center justify-center rounded-full bg-primary">
      <Text className="text-xs text-white">{[...operatorName][0]}</Text>
    </View>
    <Text className="flex-1 text-xs text-caption">
      {[operatorName, formatTime(createTime, 'MM-DD HH:mm'), operateAction && operateInfoMap[operateAction]]
        .filter(Boolean)
        .join(' ')}
    </Text>
  </View>
);

const CompletedInfo = ({ dataSource }: InfoProps) => {
  const { processList, disinfectionType, reportIssueCount, reportNoReformCount } = dataSource;
  // The count of open issues must be exactly 0: 3 issues with 0 open show the picture, while 3
  // issues with an undefined count, or no issues at all, do not.
  const isReformed = !!reportIssueCount && reportNoReformCount === 0;
  return (
    <View className="flex-row justify-between">
      <View className={isReformed ? 'w-[68%]' : 'flex-1'}>
        {processList?.map((process, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: entries may lack their id, and hold no state.
          <ProcessLine key={position} {...process} />
        ))}
        {disinfectionType === 'DAILY' && <DailyDisinfectionInfo dataSource={dataSource} />}
      </View>
      {isReformed && (
        <View className="w-[22%] items-end">
          <Image source={reformed} aria-label="已整改" className="size-16" resizeMode="contain" />
        </View>
      )}
    </View>
  );
};

interface DisinfectionInfoProps extends InfoProps {
  /** Takes the place of the card's own facts. */
  renderDisinfectionInfo?: ReactElement;
}

/** The facts of a task, by its type and how far it has come. */
export const DisinfectionInfo = ({ dataSource, renderDisinfectionInfo }: DisinfectionInfoProps) => {
  // This component calls no hook itself, so it may return early; the hooks run inside the
  // components it renders.
  if (renderDisinfectionInfo) return renderDisinfectionInfo;
  const { taskStatus, disinfectionType } = dataSource;
  // Completion is tested before the type, so a completed EXIGENCY task shows its process lines
  // alone, while a DAILY one adds its facts below them.
  if (taskStatus === 'COMPLETE') return <CompletedInfo dataSource={dataSource} />;
  if (disinfectionType === 'DAILY') return <DailyDisinfectionInfo dataSource={dataSource} />;
  if (disinfectionType === 'EXIGENCY') return <ExigencyDisinfectionInfo dataSource={dataSource} />;
  // Takes a missing type as well as one not named above. No company link is passed, so a company
  // here would be plain text.
  return <RenderInfo options={factRows(dataSource, disinfectionInfo)} />;
};
