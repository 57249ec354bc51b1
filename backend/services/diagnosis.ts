/*
 * Serves shop diagnoses under two API generations, `qv-api` and `jx-api`, which share their logic
 * but differ in paths and in parts of their answers. Loops register the common handlers with the
 * generation captured, and it is passed on to the diagnosis functions. Shop lists are narrowed to
 * the user's shops, paged, and cut down to rows. `dispatch` turns a diagnosis into a patrol task
 * and marks it as sent, which the `sent` route then reports.
 */
import dayjs from 'dayjs';
import {
  type Diagnosis,
  diagnosesOf,
  type Filters,
  findDiagnosis,
  type Generation,
  listedOf,
  peopleOf,
  receiversOf,
  weeks,
} from '../diagnosis/diagnoses';
import { addPatrol, isSubmitted, patrolTasks } from '../patrolTasks';
import { indicators } from '../samples/indicators';
import { body, give, type PageQuery, pageOf, query, Refusal, service } from '../service';
import { findDetail, statisticsOf, strategyTasks } from '../strategy/details';

export const routes = service();

const rowOf = ({ id, shop, alarmLevel, score, categoryScores }: Diagnosis) => ({
  id,
  shop,
  alarmLevel,
  score,
  categoryScores,
});

/**
 * Sends a diagnosis to an inspector once: `sentTo` holds the receiver and also blocks a second
 * dispatch, which would replace the linked patrol.
 */
const dispatch = (generation: Generation, id: unknown, inspector: unknown) => {
  const diagnosis = findDiagnosis(generation, id);
  if (diagnosis.sentTo) throw new Refusal('诊断任务已派发');
  // The inspector comes as text from the query route, and patrol lists compare `inspectorId`
  // strictly with the user's numeric id.
  diagnosis.sentTo = Number(inspector);
  diagnosis.patrol = addPatrol({
    taskName: '诊断巡检',
    taskSubType: 'DIAGNOSTIC',
    shopId: diagnosis.shop.shopId,
    inspectorId: diagnosis.sentTo,
    diagnosisId: diagnosis.id,
    alarmLevel: diagnosis.alarmLevel,
    diagnosticWeightScore: diagnosis.score,
  });
};

/** The reports behind a shop's indicators, which the task service can open. */
const evidenceOf = (shopId: string): Record<string, object | undefined> => {
  const audits = patrolTasks.filter((task) => task.shopId === shopId && isSubmitted(task)).slice(0, 2);
  const selfChecks = strategyTasks.filter((task) => task.shopId === shopId && task.submitted);
  // Scores keep the order of `audits`, so ids and scores pair up by position: tasks 12 and 15 with
  // 91.6 and 80.2 percent give `12|15` and `92|80`.
  const scores = audits.map(({ taskId }) => Math.round(statisticsOf(findDetail(taskId)).percentScore));
  // The keys are matched against an indicator's `diagnosticType`. Audits are joined with `|`, but
  // self-checks with a comma, the sign at which the `self-task/simple` route splits its ids.
  return {
    FOOD_SAFETY: { reports: audits.map(({ taskId }) => taskId).join('|'), reportsScore: scores.join('|') },
    REPORT_QUALIFIED_RATE: { reports: selfChecks.map(({ taskId }) => taskId).join(',') },
  };
};

const period = (generation: Generation) => `/${generation}/corp/diagnostic/period`;
const info = (generation: Generation) => `/${generation}/corp/diagnostic/info`;

const shopLists: [generation: Generation, path: string][] = [
  ['qv-api', 'alarm-shops'],
  ['jx-api', 'statistic-by-shop'],
];
for (const [generation, path] of shopLists) {
  routes.get(`${period(generation)}/${path}`, (c) => {
    const filters = query(c, 'pageNo', 'pageSize', 'start') as PageQuery & Filters;
    // Sends the bare rows of the page; the total from `pageOf` is dropped.
    return give(c, pageOf(listedOf(generation, c.get('user').shopIds, filters), filters).data.map(rowOf));
  });
}

/** The shops behind one person's count. */
const countedLists: typeof shopLists = [
  ['qv-api', 'alarm-shops-by-user'],
  ['jx-api', 'statistic-by-user/task-list'],
];
for (const [generation, path] of countedLists) {
  routes.post(`${period(generation)}/${path}`, async (c) => {
    const filters = await body<PageQuery & Filters>(c, 'pageNo', 'pageSize');
    return give(c, pageOf(listedOf(generation, c.get('user').shopIds, filters), filters).data.map(rowOf));
  });
}

routes.get(`${period('qv-api')}/alarm-shops-by-user-group`, (c) => {
  const filters = query(c, 'pageNo', 'pageSize') as PageQuery & Filters;
  return give(c, pageOf(peopleOf('qv-api', c.get('user'), filters), filters).data);
});

routes.post(`${period('jx-api')}/statistic-by-user`, async (c) => {
  const filters = await body<PageQuery & Filters>(c, 'pageNo', 'pageSize');
  return give(c, pageOf(peopleOf('jx-api', c.get('user'), filters), filters).data);
});

for (const generation of ['qv-api', 'jx-api'] as const) {
  routes.get(`${period(generation)}/list`, (c) => give(c, pageOf(weeks, query(c, 'pageNo', 'pageSize'))));

  routes.get(`${period(generation)}/current/statistics`, (c) => {
    const found = diagnosesOf(generation, c.get('user').shopIds, {});
    // Levels appear in the order they are first met, and one that no diagnosis has is left out
    // instead of being counted as zero.
    const levels = [...new Set(found.map(({ alarmLevel }) => alarmLevel))];
    const counts = levels.map((alarmLevel) => ({
      alarmLevel,
      count: found.filter((diagnosis) => diagnosis.alarmLevel === alarmLevel).length,
    }));
    // Scores of 80, 85 and 91 add up to 256, and 256 / 3 goes out as the number 85.33. With no
    // diagnoses the average is 0, which avoids dividing by zero.
    const total = found.reduce((sum, { score }) => sum + score, 0);
    return give(c, {
      ...weeks[0],
      shopCount: found.length,
      avgScore: found.length ? Number((total / found.length).toFixed(2)) : 0,
      [generation === 'qv-api' ? 'alarmCounts' : 'alarmCountVOS']: counts,
    });
  });

  routes.get(`/${generation}/common/diagnostic/period/alarm-shops/items`, (c) => {
    const { shop } = findDiagnosis(generation, query(c, 'id').id);
    // For `qv-api` the evidence stays empty, so its indicators keep their own `additionalInfo`
    // unchanged.
    const evidence = generation === 'jx-api' ? evidenceOf(shop.shopId) : {};
    // Evidence overrides members of the same name, but an indicator without `additionalInfo` gets
    // none even if there is evidence for its type.
    return give(
      c,
      indicators.map(({ additionalInfo, ...indicator }) => ({
        ...indicator,
        additionalInfo: additionalInfo && { ...additionalInfo, ...evidence[indicator.diagnosticType] },
      })),
    );
  });

  routes.get(`${info(generation)}/users`, (c) =>
    give(c, receiversOf(findDiagnosis(generation, query(c, 'diagnosticInfoId').diagnosticInfoId))),
  );

  routes.get(`${info(generation)}/sent`, (c) =>
    give(c, !!findDiagnosis(generation, query(c, 'diagnosticInfoId').diagnosticInfoId).sentTo),
  );

  routes.get(`/${generation}/common/self-task/simple`, (c) => {
    const ids = query(c, 'taskId').taskId.split(',');
    // Gives one entry per requested id, in the order sent. An id without a task still gets a
    // made-up name and the first week's begin as its date, so the app has something to show for
    // it.
    return give(
      c,
      ids.map((id) => {
        const task = strategyTasks.find(({ taskId }) => String(taskId) === id);
        const taskDate = dayjs(task?.start ?? weeks[0]?.begin).format('YYYY-MM-DD');
        return { id, taskName: task?.taskName ?? `开店自检 ${id}`, taskDate };
      }),
    );
  });
}

routes.post(`${info('qv-api')}/create-task`, async (c) => {
  const sent = await body<{ diagnosticInfoId: number; inspector: number }>(
    c,
    'diagnosticInfoId',
    'inspector',
  );
  dispatch('qv-api', sent.diagnosticInfoId, sent.inspector);
  return give(c);
});

routes.get(`${info('jx-api')}/taskSentUser`, (c) => {
  const sent = query(c, 'diagnosticInfoId', 'inspector');
  // The values come from the query and are therefore text; `dispatch` makes the inspector a
  // number.
  dispatch('jx-api', sent.diagnosticInfoId, sent.inspector);
  return give(c);
});
