/** The server that served the page; none on a phone, whose build names its servers. */
const served = globalThis.location?.origin ? `${globalThis.location.origin}/` : '';

/** The settings of this build, under the names of its `.env` files. */
export const settings = {
  ENV: process.env.ENV ?? '',
  API_BASE_URL: process.env.API_BASE_URL || served,
  API_LOG_URL: process.env.API_LOG_URL || `${served}log`,
  APP_WEBVIEW_URL: process.env.APP_WEBVIEW_URL || `${served}h5/`,
  /** Further sites whose pages may use the app's bridge, separated by commas. */
  APP_BRIDGE_ORIGINS: process.env.APP_BRIDGE_ORIGINS ?? '',
  ERP_API_BASE_URL: process.env.ERP_API_BASE_URL || `${served}erp/`,
  VORTA_API_BASE_URL: process.env.VORTA_API_BASE_URL || `${served}vorta/`,
  /** The repair app's service, by the environment for which the app is built. */
  VORTA_TEST_HOST: process.env.VORTA_TEST_HOST || `${served}vorta`,
  VORTA_STAGE_HOST: process.env.VORTA_STAGE_HOST || `${served}vorta`,
  VORTA_PRODUCTION_HOST: process.env.VORTA_PRODUCTION_HOST || `${served}vorta`,
  APP_UPDATE_API_URL: process.env.APP_UPDATE_API_URL || `${served}update/`,
  /** Where files are stored, up to the bucket's name. */
  OBJECT_STORAGE_URL: process.env.OBJECT_STORAGE_URL || `${served}storage/`,
  APP_PRIVACY_URL: process.env.APP_PRIVACY_URL || `${served}privacy.html`,
  /** What each post in a shop does for food safety. */
  FOOD_SAFETY_DUTY_IMAGE_URL:
    process.env.FOOD_SAFETY_DUTY_IMAGE_URL || `${served}samples/food-safety-duties.svg`,
  FOOD_SAFETY_HANDBOOK_PDF_URL:
    process.env.FOOD_SAFETY_HANDBOOK_PDF_URL || `${served}samples/food-safety-handbook.pdf`,
  /** How somebody is photographed with an identity card in hand. */
  ID_CARD_FRONT_IN_HAND_EXAMPLE_URL:
    process.env.ID_CARD_FRONT_IN_HAND_EXAMPLE_URL || `${served}samples/id-card-in-hand.svg`,
  ID_CARD_BACK_IN_HAND_EXAMPLE_URL:
    process.env.ID_CARD_BACK_IN_HAND_EXAMPLE_URL || `${served}samples/id-card-in-hand.svg`,
  APP_TAG_GRAY: process.env.APP_TAG_GRAY ?? '',
  APP_NAME: process.env.APP_NAME ?? '',
  APP_ANDROID_VERSION: process.env.APP_ANDROID_VERSION ?? '',
  APP_IOS_VERSION: process.env.APP_IOS_VERSION ?? '',
  APP_ANDROID_VERSION_CODE: process.env.APP_ANDROID_VERSION_CODE ?? '',
  APP_IOS_VERSION_CODE: process.env.APP_IOS_VERSION_CODE ?? '',
  ANDROID_VERSION_ID: process.env.ANDROID_VERSION_ID ?? '',
  IOS_VERSION_ID: process.env.IOS_VERSION_ID ?? '',
  APP_KX_AMAP_ANDROID_KEY: process.env.APP_KX_AMAP_ANDROID_KEY ?? '',
  APP_KX_AMAP_IOS_KEY: process.env.APP_KX_AMAP_IOS_KEY ?? '',
  CRASH_REPORTING_URL: process.env.CRASH_REPORTING_URL ?? '',
  HOT_UPDATE_ANDROID_KEY: process.env.HOT_UPDATE_ANDROID_KEY ?? '',
  HOT_UPDATE_IOS_KEY: process.env.HOT_UPDATE_IOS_KEY ?? '',
  VORTA_HOT_UPDATE_ANDROID_KEY: process.env.VORTA_HOT_UPDATE_ANDROID_KEY ?? '',
  VORTA_HOT_UPDATE_IOS_KEY: process.env.VORTA_HOT_UPDATE_IOS_KEY ?? '',
};
