import { Text } from '@/ui/components/text/Text';

/** A state in words and their colour; nothing for one that the lists don't know. */
export const StatusText = ({ look }: { look?: { label: string; color: string } }) =>
  look ? (
    <Text className="text-sm" style={{ color: look.color }}>
      {look.label}
    </Text>
  ) : null;
