/*
 * Shows an asset's picture beside its name and the codes that identify it, with a badge while it
 * is in warranty. `type` decides whether the lines of a device or the one of a facility are drawn.
 */
import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { CornerBadge } from '@/ui/components/deviceList/CornerBadge';
import { VortaImage } from '@/ui/components/image/Image';
import { Text } from '@/ui/components/text/Text';
import { WarrantyQueryType } from './types';

/**
 * Brand, model and `snCode` are shown for a device only, `fnumber` for anything else. Each
 * defaults to an empty text, as a template string would otherwise print "undefined".
 */
interface DeviceInfoProps {
  pic?: string;
  name?: string;
  brand?: string;
  model?: string;
  snCode?: string;
  fnumber?: string;
  type: WarrantyQueryType;
  className?: string;
  inWarranty?: boolean;
}

/**
 * Takes a single string, which is why the callers build label and value in one template.
 */
const Line = ({ children }: { children: string }) => (
  <Text className="text-xs text-muted-foreground">{children}</Text>
);

/** The device or facility that a request or an order is about. */
export const DeviceInfo = ({
  pic,
  name,
  brand = '',
  model = '',
  snCode = '',
  fnumber = '',
  type,
  className,
  inWarranty,
}: DeviceInfoProps) => (
  <View className={cn('flex-row gap-3', className)}>
    <View>
      <VortaImage
        source={pic}
        showLoading={!!pic}
        resizeMode="stretch"
        radius="large"
        className="size-16 border-[0.5px] border-border"
      />
      {inWarranty && <CornerBadge title="质保中" />}
    </View>
    <View className="flex-1 justify-center gap-1">
      <Text className="font-medium">{name}</Text>
      {type === WarrantyQueryType.DEVICE ? (
        <>
          <Line>{`${brand}｜型号:${model}`}</Line>
          <Line>{`SN码:${snCode}`}</Line>
        </>
      ) : (
        <Line>{`设施编码：${fnumber}`}</Line>
      )}
    </View>
  </View>
);
