import { NativeModules } from 'react-native';

const {
  RNHMSScanUtilsModule: Utils,
  RNHMSScanMultiProcessorModule: MultiProcessor,
  ScanQRCodeManager: CustomizedView,
} = NativeModules;

/** The scan modules of an Android host, with the names of what they tell apart. */
export const scanKit = {
  Utils,
  CustomizedView,
  MultiProcessor,
  ScanMode: MultiProcessor?.SCAN_MODES,
  ScanType: Utils?.SCAN_TYPES,
  ScanForm: Utils?.SCAN_FORMS,
  AddressType: Utils?.ADDRESS_TYPES,
  PhoneNumberType: Utils?.TEL_PHONE_NUMBER_USE_TYPES,
  EmailAddressType: Utils?.EMAIL_ADDRESS_TYPES,
  WifiModeType: Utils?.WIFI_MODE_TYPES,
};
