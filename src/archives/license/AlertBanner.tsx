/*
 * Tells the user how the shop's certificates stand: a notice while they are being audited, nothing
 * without alerts, or else a banner with the reasons. As long as no alert is over, the banner also
 * counts down to the date from updateDeadline and hands onEnd to the countdown.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { alertText, isOver, type LicenseAlert, updateDeadline } from './alerts';
import { CountDown } from './licenseCountDown';

const Row = ({ children }: { children: ReactNode }) => (
  <View className="flex-row flex-wrap items-center gap-1">{children}</View>
);

interface AlertBannerProps {
  alerts: LicenseAlert[];
  status?: string | null;
  onEnd: () => void;
}

/** What is wrong with the shop's certificates, and until when it can be put right. */
export function AlertBanner({ alerts, status, onEnd }: AlertBannerProps) {
  // Asked before the alerts are looked at, so a shop that is being audited gets this notice even
  // while alerts are still listed.
  if (status === 'AUDITING') {
    return (
      <View className="bg-amber px-4 py-3">
        <Text className="text-sm text-white">资质证照审核中......</Text>
      </View>
    );
  }
  if (!alerts.length) return null;
  // One alert that is over takes the countdown away for all of them; the reasons stay.
  const isLate = alerts.some(({ limitDate }) => isOver(limitDate));
  return (
    <View className="gap-2 bg-danger px-4 py-3">
      {!isLate && (
        <Row>
          <Icon name="remind" className="size-4 fill-white" />
          <Text className="text-sm text-white">倒计时：</Text>
          <CountDown targetDate={updateDeadline(alerts)} onEnd={onEnd} />
        </Row>
      )}
      <Row>
        <Text className="text-sm text-white">
          异常原因：{alerts.map((alert) => alertText(alert)).join('、')}
        </Text>
      </Row>
    </View>
  );
}
