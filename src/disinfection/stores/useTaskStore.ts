import { createShopStore } from '@/home/shopStores';

/** The shop by which a disinfection company filters its tasks. */
export const useTaskStore = createShopStore();
