/** The certificates of a shop as the service keeps them; days are "YYYY-MM-DD", null where a new photo says none. Members that no screen reads go back with the next submission. */

interface Certificate {
  /** Address of its photo. */
  image?: string;
  code?: string;
  /** Of a food licence: when it was issued. */
  registrationDate?: string | null;
  startDate?: string | null;
  endDate?: string | null;
  /** Valid without an end. */
  inconsistency?: boolean;
}

export interface BusinessLicense extends Certificate {
  name?: string;
  type?: string;
  address?: string;
}

export type FoodBusinessLicense = Certificate;

export interface LegalPersonInfo {
  /** Addresses of photos. */
  idCardFront?: string;
  idCardBack?: string;
  idCardFrontInHand?: string;
  idCardBackInHand?: string;
  name?: string;
  idCarNo?: string;
  phone?: string;
}

export interface ShopLicense {
  businessLicense?: BusinessLicense;
  foodBusinessLicense?: FoodBusinessLicense;
  legalPersonInfo?: LegalPersonInfo;
}

/** "AUDITING" while a submission is being reviewed. */
export type LicenseAuditStatus = string;

export interface LicenseSubmission extends ShopLicense {
  shopId: string;
}

/** What a photo was found to say. Days are written in several ways, "29991231" stands for none. */
export interface BusinessLicenseOcrReply {
  data?: {
    companyName?: string;
    creditCode?: string;
    companyType?: string;
    businessAddress?: string;
    RegistrationDate?: string;
    validToDate?: string;
  };
}

export interface FoodLicenseOcrReply {
  data?: { licenceNumber?: string; issueDate?: string; validToDate?: string };
}
