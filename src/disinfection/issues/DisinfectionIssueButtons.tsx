/*
 * Decides which buttons an issue offers to the current user, and renders nothing when it is not
 * their turn. An issue waiting for audit goes to the user who created it, one waiting for
 * rectification to shop staff. The audit actions come from useIssueAudit, while rectifying only
 * opens the feedback screen with what it needs to know about the issue.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useRoleKinds } from '@/shell/roles/permissionHooks';
import { useAuth } from '@/shell/stores/useAuth';
import { useIsSubmitting } from '@/task/answering/hooks';
import { isSameId } from '@/task/isSameId';
import { feedbackKey } from '@/task/issues/submitStep';
import { Button } from '@/ui/components/button/Button';
import { Text } from '@/ui/components/text/Text';
import type { DisinfectionIssue } from '../types';
import { useIssueAudit } from './useIssueAudit';

interface DisinfectionIssueButtonsProps {
  issue: DisinfectionIssue;
}

/**
 * A component of its own, so that useIssueAudit runs only for a user who may audit.
 */
function AuditButtons({ issue }: DisinfectionIssueButtonsProps) {
  const { isBusy, ...audit } = useIssueAudit(issue);
  // The order matters: the first button is drawn as an outline, the second as the main one. Any
  // type other than EXIGENCY gets the online and on-site pair.
  const buttons =
    issue.disinfectionType === 'EXIGENCY'
      ? [
          { title: '驳回', onPress: audit.rejectEmergency },
          { title: '审核通过', onPress: audit.passEmergency },
        ]
      : [
          { title: '在线审核', onPress: audit.auditOnline },
          { title: '到店审核', onPress: audit.auditAtShop },
        ];
  return (
    <View className="flex-row gap-3">
      {buttons.map(({ title, onPress }, position) => (
        <Button
          key={title}
          className="flex-1"
          variant={position === 0 ? 'outline' : undefined}
          disabled={isBusy}
          onPress={onPress}
        >
          <Text>{title}</Text>
        </Button>
      ))}
    </View>
  );
}

function RectifyButton({ issue }: DisinfectionIssueButtonsProps) {
  const navigation = useNavigation();
  // Looked up by the issue's id, so a submission for one issue does not disable the button of
  // another.
  const isSending = useIsSubmitting(feedbackKey('feedback', issue.id));
  const isEmergency = issue.disinfectionType === 'EXIGENCY';
  const rectify = () =>
    navigation.navigate('TaskFeedback', {
      type: 'feedback',
      patrolTaskTypeSub: isEmergency ? 'EXIGENCY_DISINFECTION' : 'DAILY_DISINFECTION',
      id: issue.id,
      tips: isEmergency ? '注：请于7天内提交封堵照片，确认完成封堵' : undefined,
      shopId: issue.shopId,
      rectifyMustUpload: issue.rectifyMustUpload,
    });
  return (
    <Button disabled={isSending} onPress={rectify}>
      <Text>整改</Text>
    </Button>
  );
}

/** Whoever has raised an issue audits the shop's feedback; the shop's staff put it right. */
export function DisinfectionIssueButtons({ issue }: DisinfectionIssueButtonsProps) {
  const userId = useAuth(({ user }) => user?.shUserId);
  const { isShopStaff } = useRoleKinds();
  const { status, disinfectionType, createBy } = issue;
  if (status === 'WAIT_AUDIT' && isSameId(createBy, userId)) return <AuditButtons issue={issue} />;
  // Limits rectifying only; the audit above is offered whatever the type is. RectifyButton relies
  // on it, as it treats all but EXIGENCY as daily.
  const isForShop = disinfectionType === 'DAILY' || disinfectionType === 'EXIGENCY';
  return isForShop && isShopStaff && status === 'WAIT_REFORM' ? <RectifyButton issue={issue} /> : null;
}
