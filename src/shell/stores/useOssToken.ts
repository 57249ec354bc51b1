import { create } from 'zustand';
import { emptyAtLoginEnd } from '../loginEnd';

/** What the object storage asks for with every upload; it expires. */
export interface StsToken {
  securityToken?: string;
  accessKeyId: string;
  accessKeySecret: string;
  expiration: string;
  bucket: string;
  /** What every key of this user's files begins with. */
  prefix: string;
}

interface OssTokenState {
  data?: StsToken;
  updateData(data: StsToken): void;
}

export const _useOssToken = create<OssTokenState>()((set) => ({
  data: undefined,
  updateData: (data) => set({ data }),
}));
emptyAtLoginEnd(_useOssToken);
