import { AlertDialog } from '@/ui/components/alertDialog/AlertDialog';
import { TextLink } from '@/ui/components/textLink/TextLink';

/** Shows by what an item is reviewed. */
export const StandardLink = ({ text }: { text?: string | null }) =>
  text ? (
    <TextLink
      title="点评标准"
      className="self-start"
      onPress={() => AlertDialog.Dialog({ title: '提示', description: text, showCancel: false })}
    />
  ) : null;
