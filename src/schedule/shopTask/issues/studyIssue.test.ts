/*
 * An empty `list` has to give way to `process`, and a filled `contentType` wins over `type` and
 * comes out in lower case.
 */
import { studyHistoryOf } from './studyIssue';

test('the history of a newer issue shows beside an empty older one, its videos as such', () => {
  const file = { url: 'u', type: 'FILE', contentType: 'VIDEO/MP4' };
  const entry = { operateAction: 'FEED_BACK', remark: '已清洁', imageResources: [file] };
  const [step] = studyHistoryOf({ list: [], process: [entry] });
  expect(step).toMatchObject({ action: '提交反馈', text: '已清洁', files: [{ contentType: 'video/mp4' }] });
});
