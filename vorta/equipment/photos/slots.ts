import type { ImageSourcePropType } from 'react-native';
import { useQueryDic } from '../repairDeviceApi';
import type { DeviceDetail, FacilityDetail, MaterialPic } from '../types';

/** A place for one photo of an asset. */
export interface PhotoSlot {
  /** Of the form's field. */
  name: string;
  title: string;
  isShowTooltip?: boolean;
  tooltipImage?: ImageSourcePropType;
  tooltipDesc?: string;
  required?: { value: boolean; message: string };
  /** The photo that is stored for it. */
  imageUrl?: string;
  fileName?: string;
  imageId?: MaterialPic['id'];
}

export type SlotValues = Record<string, MaterialPic | undefined>;

const stored = (pic?: MaterialPic) => ({
  imageUrl: pic?.url,
  fileName: pic?.fileName,
  imageId: pic?.id,
});

/** A device's photos; a dictionary of the service says whether the first one has to be there. */
export const useDeviceSlots = (device?: DeviceDetail | null): PhotoSlot[] => {
  const { data: isMainRequired } = useQueryDic({ code: 'DEVICE_MAIN_PIC_REQUIRED' });
  return [
    {
      name: 'deviceMainPic',
      title: '设备主图',
      isShowTooltip: true,
      tooltipImage: require('@/assets/images/vorta-device-eg.png'),
      tooltipDesc: '说明：拍照请正对设备，清晰展示设备正面外观',
      required: { value: isMainRequired[0]?.enumCode === 'true', message: '请上传设备主图' },
      ...stored(device?.deviceMainPic),
    },
    {
      name: 'deviceNamePlatePic',
      title: '设备铭牌',
      isShowTooltip: true,
      tooltipImage: require('@/assets/images/vorta-device-mp.png'),
      tooltipDesc: '说明：请确保画面清晰、无遮挡，完整呈现铭牌上数据',
      required: { value: true, message: '请上传设备铭牌' },
      ...stored(device?.deviceNamePlatePic),
    },
    { name: 'deviceOtherPic', title: '其他', ...stored(device?.deviceOtherPic) },
  ];
};

export const facilitySlots = (facility?: FacilityDetail | null): PhotoSlot[] => [
  { name: 'facilityMainPic', title: '设施主图', ...stored(facility?.facilityMainPic) },
  { name: 'facilityOtherPic', title: '其他', ...stored(facility?.facilityOtherPic) },
];

/** What the form holds of a place while nothing is changed in it. */
export const storedPhoto = ({ imageUrl, fileName, imageId }: PhotoSlot): MaterialPic | undefined =>
  imageUrl ? { id: imageId, fileName, url: imageUrl } : undefined;
