import { View } from 'react-native';
import { useRoleKinds } from '@/shell/roles/permissionHooks';
import { isPast } from '@/task/clock';
import type { RectificationListItem } from '@/task/issues/rectification';
import { Button, type ButtonProps } from '@/ui/components/button/Button';
import { Text } from '@/ui/components/text/Text';
import { useIssueActions } from './useIssueActions';

const Action = ({ title, ...props }: ButtonProps & { title: string }) => (
  <Button className="flex-1" {...props}>
    <Text>{title}</Text>
  </Button>
);

function ShopButtons({ issue }: { issue: RectificationListItem }) {
  const { isBusy, rectify, takeBack } = useIssueActions(issue);
  if (issue.status === 'WAITING_START') return <Action title="整改" disabled={isBusy} onPress={rectify} />;
  if (issue.status !== 'AUDITING') return null;
  return (
    <Action
      title="撤回"
      // Says why it is too late when it is pressed.
      className={isPast(issue.expiredTime) ? 'flex-1 bg-placeholder' : 'flex-1'}
      disabled={isBusy}
      onPress={takeBack}
    />
  );
}

function BrandButtons({ issue }: { issue: RectificationListItem }) {
  const { isBusy, reject, approve, stopLoop } = useIssueActions(issue);
  const isAnswered = issue.status === 'AUDITING';
  const isOpen = isAnswered || issue.status === 'WAITING_START';
  return (
    <>
      {isAnswered && (
        <>
          <Action title="驳回" variant="outline" disabled={isBusy} onPress={reject} />
          <Action title="审核通过" disabled={isBusy} onPress={approve} />
        </>
      )}
      {isOpen && issue.efficientLoopTaskFlag && (
        <Action
          title="中止整改"
          variant="outline"
          className="basis-full"
          disabled={isBusy}
          onPress={stopLoop}
        />
      )}
    </>
  );
}

/** What the user's role may do with the issue as it stands. */
export function IssueButtons({ issue }: { issue: RectificationListItem }) {
  const { isShopStaff, isBrandStaff } = useRoleKinds();
  return (
    <View className="flex-row flex-wrap gap-3">
      {isShopStaff && <ShopButtons issue={issue} />}
      {isBrandStaff && <BrandButtons issue={issue} />}
    </View>
  );
}
