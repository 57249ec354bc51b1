/** Overlays opened one from inside another: the newest lies on top, is pressed first and closes first. */
import { expect, test } from '@playwright/test';
import { goBack, pressText } from './steps';

test.beforeEach(({ page }) => page.goto('/?app=kit&demo=stack'));

// The digit after a name is the layer that offers it: 面板1 on the screen opens layer 2, whose own
// buttons end in 2.
for (const holder of ['面板', '弹窗', '侧栏']) {
  test(`every overlay opened from a ${holder} can be pressed and answers`, async ({ page }) => {
    await pressText(page, `${holder}1`);
    const layer = page.getByText(/^第 2 层/);
    for (const [opener, choice, answer] of [
      ['菜单', '选项甲', '选项甲'],
      ['选择器', '确认', '选项乙'],
      ['确认框', '确定', 'showModal:ok'],
      ['对话框', '取消', 'cancel'],
    ] as const) {
      await pressText(page, `${opener}2`);
      await pressText(page, choice);
      await expect(layer).toContainText(answer);
    }
    await pressText(page, '轻提示2');
    await pressText(page, '轻提示内容');
    await expect(page.getByText('轻提示内容')).toBeHidden();
    await expect(layer).toBeInViewport();
  });
}

test('the back button closes the newest first, and reaches the screen only when nothing lies over it', async ({
  page,
}) => {
  const layer = (depth: number) => page.getByText(new RegExp(`^第 ${depth} 层`));
  await pressText(page, '面板1');
  await pressText(page, '侧栏2');
  await pressText(page, '面板3');
  await pressText(page, '菜单4');
  // A press on these words must not close the menu, or the next step back would take layer 4 away
  // instead.
  await pressText(page, '菜单');
  await goBack(page);
  await expect(page.getByText('选项甲')).toBeHidden();
  // The answer is still empty: a menu left by the back button has chosen nothing.
  await expect(layer(4)).toHaveText('第 4 层 {}');
  await pressText(page, '确认框4');
  await goBack(page);
  await expect(layer(4)).toContainText('"cancel":true');
  for (const open of [3, 2, 1]) {
    await expect(layer(open + 1)).toBeInViewport();
    await goBack(page);
    await expect(layer(open + 1)).not.toBeInViewport();
    await expect(layer(open)).toBeInViewport();
  }
  // Five steps back so far, for the menu, the confirmation and three layers, and none has reached
  // the screen. The sixth is the first that it counts.
  await expect(page.getByText('页面收到返回 0 次')).toBeVisible();
  await goBack(page);
  await expect(page.getByText('页面收到返回 1 次')).toBeVisible();
});
