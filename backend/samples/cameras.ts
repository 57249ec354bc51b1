interface SampleCamera {
  /** Also says how the camera behaves in the page that plays the phone. */
  channelName: string;
  channelStatus: number | string;
}

/** The cameras of the shops that have a store on the camera platform. */
const cameras: Record<string, SampleCamera[]> = {
  '1001': [
    { channelName: '收银台', channelStatus: 1 },
    { channelName: '后厨（无对讲）', channelStatus: 0 },
    { channelName: '仓库（故障102003）', channelStatus: -1 },
    { channelName: '门口（无超清）', channelStatus: '1' },
  ],
  '1002': Array.from({ length: 55 }, (_, index) => ({
    channelName: `${index + 1}号机位`,
    channelStatus: index % 7 === 6 ? 0 : 1,
  })),
  '1003': [],
  '1005': [
    { channelName: '大堂', channelStatus: 1 },
    { channelName: '炸炉', channelStatus: 1 },
  ],
};

/** Empty for a shop without a store on the camera platform. */
export const storeIdOf = (shopId: string) => (cameras[shopId] ? `store-${shopId}` : '');

export const camerasOf = (storeId: string) => {
  const shopId = storeId.replace('store-', '');
  return (cameras[shopId] ?? []).map((camera, index) => ({
    ...camera,
    channelId: `${shopId}-${index + 1}`,
    deviceSerial: `${shopId}-${camera.channelName}`,
    channelNo: index + 1,
  }));
};
