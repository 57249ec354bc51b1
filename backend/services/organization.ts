/*
 * Answers two staff lookups from sample data: the managers of one shop, filtered from the shared
 * users, and a fixed department tree whose rows are built by one helper.
 */
import { users } from '../samples/users';
import { body, give, service } from '../service';

export const routes = service();

/** Those who manage a shop; one of them has no post. */
routes.post('/qv-api/shop/getManagerList', async (c) => {
  const { shopId } = await body<{ shopId: string }>(c, 'shopId');
  const managers = users.filter(
    ({ roles, shopIds }) =>
      shopIds.includes(String(shopId)) && roles.some(({ roleName }) => roleName === '店长'),
  );
  // At most three managers are told, in the order of users. The second, at index 1, lacks the
  // member postName altogether instead of carrying an empty one.
  return give(
    c,
    managers.slice(0, 3).map(({ id, nickName, mobile }, index) => ({
      userId: id,
      nickName,
      phone: mobile,
      ...(index !== 1 && { postName: '店长' }),
    })),
  );
});

const member = (name: string, postName: string | undefined, mobile?: string, isHead = false) => ({
  name,
  postName,
  mobile,
  isHead,
  isUserType: true,
  deptId: 3101,
});

/** The department has a head, two people of one name, and one without a telephone. */
routes.post('/zk-api/pvx/user/dept/getDeptUserTree', async (c) => {
  await body<{ userId: number }>(c, 'userId');
  // The tree is the same whatever userId was sent: five named people, then thirty numbered ones,
  // 店员1 to 店员30.
  return give(c, {
    deptId: 3101,
    deptName: '华东运营一部',
    userInfos: [
      member('李强', '督导', '13800020001'),
      member('欧阳雪莲', '华东运营一部兼新店筹备负责人', '13800020012', true),
      member('王芳', '店长', '13800010001'),
      member('王芳', '训练员', '13800010007'),
      member('小李', undefined),
      ...Array.from({ length: 30 }, (_, index) => member(`店员${index + 1}`, '店员', '13800010002')),
    ],
  });
});
