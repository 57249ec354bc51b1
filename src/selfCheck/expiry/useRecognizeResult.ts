import { create } from 'zustand';
import type { ScannedProduct } from '@/task/expiry/scannedProduct';
import type { ServiceId } from '@/task/types';

/** "" when the product expires exactly at a boundary. */
export type ItemStatus = 'OUTDATED' | 'TODAYOUTDATE' | 'NORMAL' | '';

/** A scanned product of the open worksheet whose expiry date was read. */
export interface RecognizedProduct extends ScannedProduct {
  /** In milliseconds since 1970. */
  expireDate?: number;
  taskItemId?: ServiceId;
  itemStatus?: ItemStatus;
}

export type ProductMap = Record<string, RecognizedProduct[]>;
export type ExternalProductMap = Record<string, { taskItemId: ServiceId }[]>;

interface RecognizeResult {
  /** Whether a scan was started since the app runs. */
  isReorganize: boolean;
  /** The worksheet that the execution screen shows. */
  worksheetIndex: number;
  /** The open task's id and that of its first shown worksheet, joined by "$". */
  taskSheetUnionId: string;
  /** When the shop closes today, "HH:mm"; empty when not known. */
  closeTimes: string;
  /** By the product's name. */
  productMap: ProductMap;
  /** Products that still need a date, or a word on why they have none, by name. */
  externalProductMap: ExternalProductMap;
  setIsReorganize(isReorganize: boolean): void;
  setWorksheetIndex(index: number): void;
  setTaskSheetUnionId(id: string): void;
  setCloseTimes(time: string): void;
  setProductMap(products: ProductMap): void;
  setExternalProductMap(products: ExternalProductMap): void;
  /** Forgets the products and the closing time. */
  clear(): void;
}

/** What the scans of the open expiry worksheet have found. */
export const useRecognizeResult = create<RecognizeResult>()((set) => ({
  isReorganize: false,
  worksheetIndex: 0,
  taskSheetUnionId: '',
  closeTimes: '',
  productMap: {},
  externalProductMap: {},
  setIsReorganize: (isReorganize) => set({ isReorganize }),
  setWorksheetIndex: (worksheetIndex) => set({ worksheetIndex }),
  setTaskSheetUnionId: (taskSheetUnionId) => set({ taskSheetUnionId }),
  setCloseTimes: (closeTimes) => set({ closeTimes }),
  setProductMap: (productMap) => set({ productMap }),
  setExternalProductMap: (externalProductMap) => set({ externalProductMap }),
  clear: () => set({ productMap: {}, externalProductMap: {}, closeTimes: '' }),
}));
