/** A shop assistant carries out the self-checks of the shop, from the list to the submitted task. */
import { expect, test } from '@playwright/test';
import {
  addTask,
  cardOf,
  enterExpiry,
  expectSubmitted,
  judge,
  openTask,
  photograph,
  write,
} from './selfCheckTask';
import { goBack, pressText } from './steps';

test.use({ permissions: ['camera'] });
// The tests of this file may run at the same time for the same account and shop. They stay apart
// because each adds tasks with a random suffix in the name and looks only for those.
test.describe.configure({ mode: 'parallel' });

// Registers one test per system. The system is part of the title because Playwright refuses two
// tests of the same title in a file.
for (const os of ['android', 'ios']) {
  test(`a task is answered, withdrawn in part and submitted on ${os}`, async ({ page }) => {
    const task = await addTask(page.request, '开店自检');
    await openTask(page, task, os);
    await judge(page, '冷藏柜温度', '不合格');
    await pressText(page, '温度偏高');
    await judge(page, '原料离地', '不合格');
    // This choice opens a field for free text, which ends up in otherReason and not in
    // abnormalReasons, as the answers below show.
    await pressText(page, '其他');
    await page.getByPlaceholder('填写原因').fill('货架坏了');
    await pressText(page, '确定');
    await expect(page.getByText('提交成功')).toBeVisible();
    await photograph(page, '原料离地');
    await judge(page, '员工健康证', '合格');
    await write(page, '员工健康证', '6 人');
    await photograph(page, '炸炉清洁');
    await write(page, '炸油检测值', '18');
    await pressText(page, '提交并处理下一份');
    await expect(page.getByText('桌椅地面')).toBeVisible();
    // Read once, so the next worksheet has to be on screen before. The array must match in length
    // and order, while its objects are compared only by the fields named: [{}] means exactly one
    // image, whatever it holds. The null entries are items left unanswered, which did not stop the
    // submission.
    expect(await task.answers('后厨开店检查')).toMatchObject([
      { normalFlag: false, abnormalReasons: ['温度偏高'] },
      { normalFlag: false, otherReason: '货架坏了', images: [{}] },
      { normalFlag: true, text: '6 人' },
      null,
      { images: [{}] },
      { text: '18' },
      null,
    ]);

    const card = cardOf(page, task);
    await goBack(page);
    // A list of texts fixes the number and order of the buttons. Of three worksheets one is
    // submitted, so the card says 2 are unfinished and names just those two.
    await expect(card.getByRole('button')).toHaveText([/未完成2/, '前厅开店检查', '原料效期检查']);
    await pressText(page, task.name);
    await pressText(page, '后厨开店检查');
    await pressText(page, '撤回检查表');
    await expect(page.getByText('检查表撤回成功')).toBeVisible();
    // It covers the items.
    await expect(page.getByText('检查表撤回成功')).toBeHidden();
    // Replaces the earlier failing judgement; the check of normalFlag at the end relies on this.
    await judge(page, '冷藏柜温度', '合格');
    await goBack(page);
    await card.getByText('后厨开店检查').click();
    await pressText(page, '提交并处理下一份');

    await expect(page.getByText('桌椅地面')).toBeVisible();
    // Pressed while nothing on this worksheet is answered, to get the offer to fill it in. Only
    // after the item is judged is the submission confirmed.
    await pressText(page, '提交并处理下一份');
    await pressText(page, '去填写');
    await judge(page, '桌椅地面', '合格');
    await pressText(page, '确认');

    await pressText(page, '识别');
    await page.getByPlaceholder('产品名称').fill('原味鸡');
    await page.getByTitle('到期时间').fill('2050-01-01T00:00');
    // The button that opened this form has the same label, so the last one is taken.
    await page.getByRole('button', { name: '识别', exact: true }).last().click();
    await pressText(page, '完成');
    await expect(page.getByText('效期正常')).toBeVisible();
    await enterExpiry(page, '生菜', 1);
    await expect(page.getByText('效期正常')).toHaveCount(2);
    // One year back makes the product expired, and it then needs a photo of how it was dealt with.
    // Lettuce, one year ahead, needed none and raised the count of valid products to 2.
    await enterExpiry(page, '番茄酱', -1);
    await pressText(page, '去拍照处理');
    await page.getByTitle('拍照').click();
    await expect(page.getByText('已过期且已处理')).toBeVisible();
    await pressText(page, '提交');
    // Submitting asks for a reason for these two products. The tomato sauce keeps its expired
    // entry with the photo and becomes STOCKOUT all the same; the salad sauce has no entry and
    // becomes UNSOLD.
    for (const [product, reason] of [
      ['番茄酱', '缺货'],
      ['沙拉酱', '未售'],
    ] as const) {
      await page.getByRole('radiogroup', { name: product }).getByText(reason).click();
    }
    await pressText(page, '确定');
    await pressText(page, '提交');
    await expectSubmitted(page, task);

    const { taskStatus, worksheets } = await task.detail();
    expect(taskStatus).toBe('COMPLETED');
    expect(worksheets[0].categories[0].items[0].shopCheckContent.normalFlag).toBe(true);
    expect(worksheets[2].categories).toMatchObject([
      {
        validityDtos: [
          { expirationTimes: [{ status: 'VALID' }] },
          { expirationTimes: [{ status: 'VALID' }] },
        ],
      },
      {
        validityDtos: [
          { status: 'STOCKOUT', expirationTimes: [{ imageId: expect.any(String) }] },
          { status: 'UNSOLD' },
        ],
      },
    ]);
  });
}

test('a pull brings the tasks that have come since', async ({ page }) => {
  await openTask(page, await addTask(page.request, '开店自检'));
  // The wait starts before going back, as the response could otherwise arrive unnoticed. It also
  // makes sure that the next task is added only after the list was fetched.
  const listed = page.waitForResponse('**/selfTaskCenter');
  await goBack(page);
  await listed;
  const task = await addTask(page.request, '开店自检');
  await expect(cardOf(page, task)).toBeHidden();

  await page
    .getByRole('button')
    .filter({ hasText: /^日任务/ })
    .first()
    .hover();
  await page.mouse.down();
  // Moves down in five steps with the button held, so that the page sees a drag and not a single
  // jump.
  await page.mouse.move(200, 700, { steps: 5 });
  await page.mouse.up();
  await expect(cardOf(page, task)).toBeVisible();
});
