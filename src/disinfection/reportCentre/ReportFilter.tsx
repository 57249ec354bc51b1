/*
 * Lists worksheets and passes the tapped one back to the filters that opened the page. The choice
 * is stored under one of two pairs of keys, depending on `type`, so that the filters for reports
 * and for issues do not overwrite each other.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { soundAction } from '@/http/sound';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import type { PickItem } from '@/visit/plans/selection/SelectionListItem';
import { WorksheetList } from '@/visit/plans/selection/WorksheetList';
import { useDisinfectionFilter } from '../stores/useDisinfectionFilter';

/** Chooses the worksheet by which disinfection reports are filtered, or their issues. */
export function ReportFilter() {
  const navigation = useNavigation();
  const { leave } = useOwnStack();
  const { type, isDisinfectionPlanType, onSelectResult, showPanel } =
    useScreenParams<'DisinfectionReportFilter'>();
  const hasPicked = useRef(false);

  const pick = ({ value, label = '' }: PickItem) => {
    // While the page slides away, its rows still take taps.
    if (hasPicked.current || !navigation.isFocused()) return;
    // Set before anything else happens, and not taken back: one visit to the page yields one
    // choice.
    hasPicked.current = true;
    if (type === 'worksheetFromRectification') {
      useDisinfectionFilter.setState({
        worksheetIdFromRectification: value,
        worksheetNameFromRectification: label,
      });
    } else {
      // The caller gets the id, while the store also keeps the name.
      soundAction(onSelectResult)?.(value);
      useDisinfectionFilter.setState({ worksheetId: value, worksheetName: label });
    }
    // The choice is stored by now, so the panel that opens again finds it.
    if (!navigation.canGoBack()) return;
    soundAction(showPanel)?.();
    leave();
  };
  return <WorksheetList isDisinfectionPlanType={isDisinfectionPlanType} onConfirm={pick} />;
}
