interface SumUpProps {
  label: string;
  value?: string;
  placeholder?: string;
  maxLength?: number;
  disabled?: boolean;
  onChangeText?: (text: string) => void;
  onBlur?: () => void;
}

/** A summary that the user writes. */
export const SumUp = (_: SumUpProps) => null;
