import { AlertDialog } from '@/ui/components/alertDialog/AlertDialog';
import { TextLink } from '@/ui/components/textLink/TextLink';

interface StandardLinkProps {
  title: '点评标准' | '评分标准';
  text?: string;
}

/** Shows by what an item is reviewed or scored. */
export const StandardLink = ({ title, text }: StandardLinkProps) =>
  text ? (
    <TextLink
      title={title}
      className="self-start"
      onPress={() => AlertDialog.Dialog({ title: '提示', description: text, showCancel: false })}
    />
  ) : null;
