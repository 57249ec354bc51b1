import { Text } from '@/ui/components/text/Text';
import { useIsInDoubt } from './hooks';

/** Says why a worksheet takes no answers though nothing is being sent, and what helps. */
export const SubmitDoubt = ({ submit }: { submit: string }) =>
  useIsInDoubt(submit) ? (
    <Text className="bg-orange-wash px-3 py-2 text-xs text-orange">没有收到提交的结果，请再按一次提交</Text>
  ) : null;
