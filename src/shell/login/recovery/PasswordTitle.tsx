import { Text } from '@/ui/components/text/Text';
import { StepTitle } from './StepTitle';

const hints = [
  '1.密码不少于6个字符;',
  '2.密码设置不要使用以下这些:名字、生日、电话号码等;',
  '3.同时包含3类型的字符,比如大写字母、小写字母、数字、标点符号。',
];

/** The title of a form that sets a password, with what makes a good one. */
export const PasswordTitle = ({ title }: { title: string }) => (
  <StepTitle title={title}>
    {hints.map((hint) => (
      <Text key={hint} className="text-xs text-muted-foreground">
        {hint}
      </Text>
    ))}
  </StepTitle>
);
