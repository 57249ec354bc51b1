/** Gives the sample tasks the history that has led to where they stand. */
import dayjs from 'dayjs';
import { hall, kitchen, sealing } from '../samples/disinfectionSheets';
import { disinfectionTasks, type SampleTask } from '../samples/disinfectionTasks';
import { type Issue, type IssueStatus, issuesOf, raiseIssues } from './issues';
import { assign, isStructural, newId, record, sheetOf, signIn, submit, type Task, tasks } from './tasks';

const photo = '/samples/fryer.svg';
const staff = { id: 900006, name: '赵磊' };
const supervisor = '李强';

/**
 * Fails the first items, counted across all sheets in order, and gives the rest full marks. The
 * issues are raised in that same order, so the first issue meets the first status that the sample
 * lists.
 */
const judgeItems = (task: Task, failed: number) => {
  const items = task.sheets.flatMap(({ categories }) => categories.flatMap((category) => category.items));
  for (const [position, item] of items.entries()) {
    const isGood = position >= failed;
    item.answer = isGood
      ? { hasApply: true, qualified: true, itemScore: item.scoreMax }
      : {
          hasApply: true,
          qualified: false,
          itemScore: item.scoreMin,
          selectedNonconformityReasons: item.nonconformityReasons?.slice(0, 1),
          itemRemark: '发现虫害痕迹，已现场处理',
          itemImages: [photo],
        };
  }
};

const words = { images: [photo], remark: '已完成封堵，见照片' };

/** Lets the shop and the company act on an issue until it stands as the sample says. */
const bringTo = (issue: Issue, status: IssueStatus) => {
  /** Nothing has happened later than now. */
  const at = (hours: number) => {
    // Without an argument isAfter compares with now. A task finished 30 minutes ago would have its
    // feedback, an hour after that, 30 minutes in the future, so it is set to now.
    const time = dayjs(issue.createTime).add(hours, 'hour');
    return (time.isAfter() ? dayjs() : time).toISOString();
  };
  const feedback = { operateAction: 'FEED_BACK', operatorName: '王芳', createTime: at(1), ...words };
  const audit = { operatorName: staff.name, createTime: at(10), images: [] };
  // Replaces the deadline of seven days that the issue was raised with, so that it has really
  // passed. Such an issue gets no processes.
  if (status === 'EXPIRED') issue.deadline = dayjs().subtract(1, 'hour').toISOString();
  if (status === 'WAIT_AUDIT' || status === 'REFORMED') issue.processes.push(feedback);
  if (status === 'REFORMED') issue.processes.push({ operateAction: 'PASS_ONLINE', ...audit });
  // An issue still to be put right has been through one round already: a feedback and its
  // rejection.
  if (status === 'WAIT_REFORM') {
    issue.processes.push(feedback, { operateAction: 'REJECT_ONLINE', remark: '照片不清晰', ...audit });
  }
  issue.status = status;
};

const finish = (task: Task, { issues = [], finishedBefore = 0 }: SampleTask) => {
  // The order matters: the answers must stand before the report is submitted and before issues are
  // raised from them, and only raised issues can be brought to their status.
  judgeItems(task, issues.length);
  const time = dayjs().subtract(finishedBefore, 'day').subtract(30, 'minute').toISOString();
  submit(
    task,
    staff.name,
    { summary: '已完成消杀，请保持后厨干燥并按时清运垃圾。', handling: 'SET_FULL_SCORE' },
    { signOut: photo, signature: '/samples/signature.svg', time },
  );
  raiseIssues(task, staff, time);
  for (const [position, issue] of issuesOf(task).entries()) bringTo(issue, issues[position] ?? 'REFORMED');
};

const addSample = (sample: SampleTask) => {
  const { shopId, type, status, arrivesIn = 0, isLate } = sample;
  // Lies two days before the finish, which leaves room for the steps in between. With
  // finishedBefore 3 the task is created five days ago, signed in three hours later and finished
  // three days and 30 minutes ago.
  const created = dayjs().subtract((sample.finishedBefore ?? 0) + 2, 'day');
  const after = (hours: number) => created.add(hours, 'hour').toISOString();
  // Starts as NEW whatever the sample says; the steps below add the history and set the status in
  // the end. A sample without sheets of its own gets the sealing sheet if its type is structural,
  // else kitchen and hall.
  const task: Task = {
    id: newId(),
    shopId,
    type,
    status: 'NEW',
    creator: { name: type === 'EXIGENCY' ? '王芳' : supervisor, phone: '13800010001' },
    createTime: created.toISOString(),
    arriveTime: dayjs().add(arrivesIn, 'day').toISOString(),
    hasNoStaff: sample.hasNoStaff,
    isForeign: sample.isForeign,
    isPositive: sample.isPositive,
    sheets: (sample.sheets ?? (isStructural({ type }) ? [sealing] : [kitchen, hall])).map(sheetOf),
    processes: [],
  };
  tasks.push(task);
  record(task, 'NEW_TASK', task.creator.name, { time: after(0) });
  if (type === 'EXIGENCY') {
    task.request = {
      positiveSituations: ['发现蟑螂活体', '发现鼠迹'],
      otherPositiveSituation: true,
      positiveSituationExplain: '灶台下方多次发现，请尽快上门。',
      positiveSituationImageIds: [photo],
    };
  }
  if (status === 'REJECT') {
    record(task, 'REJECT_TASK', supervisor, {
      time: after(1),
      remark: { reason: '重复申请', remark: '已有消杀任务在进行' },
    });
    task.status = status;
  }
  // From here each status leaves when its history is complete, so a task holds only the steps it
  // has been through: NEW and REJECT are never assigned, and WAIT is assigned but not signed in.
  if (status === 'NEW' || status === 'REJECT') return;
  assign(task, 801, supervisor, { time: after(2), remark: { isOverdue: !!isLate } });
  if (status === 'WAIT') return;
  // Put a day before the creation, and ahead of the sign-in, so that the sign-in falls after the
  // agreed time.
  if (isLate) task.arriveTime = created.subtract(1, 'day').toISOString();
  signIn(task, staff.name, { time: after(3), images: [photo] });
  if (status === 'COMPLETE') finish(task, sample);
  if (status === 'SUSPEND') {
    record(task, 'UPDATE_TASK_ARRIVE_TIME', supervisor, {
      time: after(4),
      remark: { before: after(0), after: after(48) },
    });
    record(task, 'SUSPEND_TASK', supervisor, {
      time: after(5),
      remark: { reason: '其他', otherReason: '门店停电，无法施工' },
    });
  }
  if (status === 'CLOSE') record(task, 'CLOSE_TASK', '系统', { time: after(6) });
  // Set last, so that the sample's status holds whatever the steps above have left.
  task.status = status;
};

// Runs when the module is first loaded, so the tasks are there from then on and their times count
// back from that moment.
for (const sample of disinfectionTasks) addSample(sample);
