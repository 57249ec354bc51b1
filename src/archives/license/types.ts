/** The certificates of a shop as the service keeps them; days are "YYYY-MM-DD". Members that no screen reads go back with the next submission. */

interface Certificate {
  /** Address of its photo. */
  image?: string | null;
  code?: string | null;
  /** Of a food licence: when it was issued. */
  registrationDate?: string | null;
  startDate?: string | null;
  endDate?: string | null;
  /** Valid without an end. */
  inconsistency?: boolean | null;
}

export interface BusinessLicense extends Certificate {
  name?: string | null;
  type?: string | null;
  address?: string | null;
}

export type FoodBusinessLicense = Certificate;

export interface LegalPersonInfo {
  /** Addresses of photos. */
  idCardFront?: string | null;
  idCardBack?: string | null;
  idCardFrontInHand?: string | null;
  idCardBackInHand?: string | null;
  name?: string | null;
  idCarNo?: string | null;
  phone?: string | null;
}

export interface ShopLicense {
  businessLicense?: BusinessLicense | null;
  foodBusinessLicense?: FoodBusinessLicense | null;
  legalPersonInfo?: LegalPersonInfo | null;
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
  } | null;
}

export interface FoodLicenseOcrReply {
  data?: { licenceNumber?: string; issueDate?: string; validToDate?: string } | null;
}
