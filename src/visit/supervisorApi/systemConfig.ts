/** The brand's switches, and whether a shop gets the newer variants of features. */
export { type SystemConfigEntry, useGrayShop, useSystemConfig } from '@/shell/loaders/queries';
