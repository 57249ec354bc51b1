/*
 * Asks the service what the photo of a licence says and turns the answer into the values of that
 * licence's group in the form. Both readers go through `read`, which deals with retries and
 * failures, then give the found members the names of the form and bring the dates into its shape.
 * A reader gives a whole object or rejects.
 */
import { ServerError } from '@/http/errors';
import { http } from '@/shell/http/HTTPClient';
import { untilDone } from '@/shell/untilDone';
import { Toast } from '@/ui/components/toast/Toast';
import { formatOcrDate } from './formatOcrDate';
import { licensePaths } from './licenseApi';
import type {
  BusinessLicense,
  BusinessLicenseOcrReply,
  FoodBusinessLicense,
  FoodLicenseOcrReply,
} from './types';

/**
 * Reads a stored photo. A lost network is worth another try while the photo `isWanted`, which a photo that was refused
 * is not.
 */
const read = async <Found extends object>(path: string, originUrl: string, isWanted: () => boolean) => {
  const ask = () =>
    http.post<{ data?: Found }>(path, {}, { params: { data: originUrl } }).catch((error: unknown) => {
      // A refusal is handed on as a value, so that `untilDone` meets only the other errors as
      // rejections; it is thrown again once the waiting is over.
      if (error instanceof ServerError) return error;
      throw error;
    });
  const reply = await untilDone(ask, '图片没有识别，是否重试？', isWanted);
  if (reply instanceof ServerError) throw reply;
  // An answer without data counts as a failure, and the throw keeps the caller from replacing what
  // the form holds.
  if (reply?.data) return reply.data;
  Toast.fail('图片识别失败请重新上传！');
  throw new Error('图片识别失败');
};

/**
 * Compares the raw text, before any formatting: "29991231" gives true, "20301231" or a missing
 * date false.
 */
const validity = (validToDate?: string) => ({
  endDate: formatOcrDate(validToDate),
  inconsistency: validToDate === '29991231',
});

/** What a photo of a business licence says. */
export const readBusinessLicense = async (
  originUrl: string,
  isWanted: () => boolean,
): Promise<BusinessLicense> => {
  const found = await read<NonNullable<BusinessLicenseOcrReply['data']>>(
    licensePaths.businessLicenseOcr,
    originUrl,
    isWanted,
  );
  return {
    name: found.companyName,
    code: found.creditCode,
    type: found.companyType,
    address: found.businessAddress,
    registrationDate: formatOcrDate(found.RegistrationDate),
    ...validity(found.validToDate),
  };
};

/** What a photo of a food licence says. */
export const readFoodLicense = async (
  originUrl: string,
  isWanted: () => boolean,
): Promise<FoodBusinessLicense> => {
  const found = await read<NonNullable<FoodLicenseOcrReply['data']>>(
    licensePaths.foodHealthLicenseOcr,
    originUrl,
    isWanted,
  );
  return {
    code: found.licenceNumber,
    registrationDate: formatOcrDate(found.issueDate),
    ...validity(found.validToDate),
  };
};
