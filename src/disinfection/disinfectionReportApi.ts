/*
 * Reads finished reports, worksheets and previews, one request per call. Nothing is cached and no
 * default is put in for a missing answer, so keys, paging and empty results are up to the caller.
 */
import { http } from '@/shell/http/HTTPClient';
import type { Page, ServiceId } from '@/task/types';
import type {
  DisinfectionReportDetail,
  DisinfectionReportItem,
  DisinfectionWorksheetDetail,
  UnfilledHandling,
} from './types';

/**
 * Looks up by id, while the worksheet and the preview are found by taskId.
 */
export const getDisinfectionReportDetail = (params: { id: ServiceId }) =>
  http.get<DisinfectionReportDetail>('/qv-api/common/disinfection/report/reportDetail', { params });

/**
 * Gives the same type as getPreviewReport, so one view can show either.
 */
export const getDisinfectionWorksheetDetail = (params: { taskId: ServiceId }) =>
  http.get<DisinfectionWorksheetDetail>('/qv-api/common/disinfection/report/worksheetDetail', {
    params,
  });

/** What the report of a running task would say. */
export const getPreviewReport = (params: { taskId: ServiceId; notFilledItemHandleType: UnfilledHandling }) =>
  http.get<DisinfectionWorksheetDetail>('/qv-api/disinfection/task/report/preview', { params });

/** The finished reports of a shop. */
export const getDisinfectionReportList = (filters: { pageNo: number; pageSize: number; shopId?: string }) =>
  http.post<Page<DisinfectionReportItem>>('/qv-api/shop/disinfection/record/report/page', filters);
