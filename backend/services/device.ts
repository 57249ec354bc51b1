import { body, give, service } from '../service';

export const routes = service();

interface PushDevice {
  deviceUniqueNum: string;
  thirdDeviceId: string;
  userId: number | string;
}

/** The devices that receive push messages, by the phone's own id: a phone belongs to its last user. */
export const pushDevices = new Map<string, PushDevice>();

routes.post('/qv-api/user/device/bind', async (c) => {
  const device = await body<PushDevice>(c, 'deviceUniqueNum', 'thirdDeviceId', 'userId');
  pushDevices.set(device.deviceUniqueNum, device);
  return give(c, true);
});

routes.post('/qv-api/user/device/unBind', async (c) => {
  const device = await body<PushDevice>(c);
  // A phone that was never bound names none.
  pushDevices.delete(device.deviceUniqueNum);
  return give(c, true);
});
