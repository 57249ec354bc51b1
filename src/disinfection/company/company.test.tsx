/*
 * Opens the three company screens in a navigator with played services and checks what is sent,
 * what is shown and where the user ends up. Services are played before a screen opens, since it
 * requests its data as soon as it is mounted. The assignment tests share two helpers: one answers
 * requests and reports the PUT bodies, the other opens the screen above Main, so that closing it
 * has somewhere to lead.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { logInForEach } from '../../../jest/login';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { AllotFirm } from './AllotFirm';
import { ArchivesIndex } from './ArchivesIndex';
import { JurisdictionIndex } from './JurisdictionIndex';

/**
 * The envelope of a successful answer; failures are played with code 500 and no result.
 */
const ok = (result?: unknown) => ({ code: 200, result });

logInForEach({ user: { shUserId: 1 }, currentPrivilege: ['$app$disinfectionAllotFirm'] });

describe('the assignment', () => {
  const open = async (params: object) => {
    openScreens({ Main: '首页', Task: '任务', AllotDisinfectionFirm: AllotFirm }, [
      { name: 'Main' },
      { name: 'AllotDisinfectionFirm', params },
    ]);
    await settle();
  };
  const play = (assign: () => unknown = ok) => {
    const sent = playServices(({ path }) => {
      if (path.endsWith('/list/simple')) {
        // The third company has no name, so the list and its search must cope with that.
        return ok([{ id: 1, name: '洁安' }, { id: 2, name: '绿盾' }, { id: 3 }]);
      }
      return path.endsWith('/assignTask') ? assign() : ok({});
    });
    // Filters when it is called, not when it is made, so it also sees requests sent after play
    // returned.
    return () => sent.filter(({ method }) => method === 'PUT').map(({ body }) => body);
  };

  test('goes to the company that was chosen, also when a later search hides it', async () => {
    const assigned = play();
    // The id sits inside message here and directly in the parameters elsewhere; both must lead to
    // taskId 12.
    await open({ message: { id: 12 } });
    // Nothing is chosen yet. The single body expected at the end shows that this press sent
    // nothing.
    await press('提交');
    expect(screen.getByText('请选择消杀公司')).toBeOnTheScreen();
    await press('绿盾');
    fireEvent.changeText(screen.getByPlaceholderText('搜索消杀公司'), ' 洁 ');
    await settle(500);
    expect(screen.queryByText('绿盾')).toBeNull();
    // Two presses in quick succession must still make one request.
    await press('提交', 400);
    await press('提交');
    expect(assigned()).toEqual([{ disinfectionCompanyId: '2', taskId: 12 }]);
    expect(screen.getByText('分配成功')).toBeOnTheScreen();
    expect(navigation.getCurrentRoute()?.name).toBe('Main');
  });

  test('is sent once while it is slow, and takes no further step when the user has gone back', async () => {
    // Holds the resolver of the pending request, so the test decides when the service answers. It
    // starts as an empty function because the real one exists only once the request is made.
    let answer = (_: unknown) => {};
    const assigned = play(() => new Promise((resolve) => (answer = resolve)));
    await open({ id: 12 });
    await press('绿盾');
    await press('提交', 1000);
    await press('提交', 1000);
    act(() => navigation.goBack());
    // If the late success went back once more, it would close Task, which the user has opened
    // since.
    act(() => navigation.navigate('Task' as never));
    await act(async () => answer(ok()));
    expect(assigned()).toHaveLength(1);
    expect(navigation.getCurrentRoute()?.name).toBe('Task');
  });

  test('closes its screen also from beneath another one', async () => {
    let answer = (_: unknown) => {};
    const assigned = play(() => new Promise((resolve) => (answer = resolve)));
    await open({ id: 12 });
    await press('绿盾');
    await press('提交', 1000);
    // The assignment screen now lies beneath Task, so going back would remove the wrong one. Main,
    // AllotDisinfectionFirm and Task must become Main and Task.
    act(() => navigation.navigate('Task' as never));
    await act(async () => answer(ok()));
    expect(assigned()).toEqual([{ disinfectionCompanyId: '2', taskId: 12 }]);
    expect(navigation.getState()?.routes.map(({ name }) => name)).toEqual(['Main', 'Task']);
  });

  test('goes back to its first company when nobody knows whether another one has it', async () => {
    // A broken connection leaves open whether the service stored the assignment. The third attempt
    // names the same company as the first and must be sent all the same, giving 2, 1, 2.
    const assigned = play(() => {
      throw new TypeError('Network request failed');
    });
    await open({ id: 12 });
    for (const company of ['绿盾', '洁安', '绿盾']) {
      await press(company);
      await press('提交', 1000);
    }
    expect(assigned()).toEqual(['2', '1', '2'].map((id) => ({ disinfectionCompanyId: id, taskId: 12 })));
  });

  test('is sent when the user leaves right after the press', async () => {
    const assigned = play();
    await open({ id: 12 });
    await press('绿盾');
    // Leaves no time between the press and going back, so the request and its message must outlive
    // the screen.
    await press('提交', 0);
    act(() => navigation.goBack());
    await settle(1000);
    expect(assigned()).toEqual([{ disinfectionCompanyId: '2', taskId: 12 }]);
    expect(screen.getByText('分配成功')).toBeOnTheScreen();
  });

  test('offers to load the companies again', async () => {
    playServices(() => ({ code: 500 }));
    await open({ id: 12 });
    expect(screen.getByText('重新加载')).toBeOnTheScreen();
    // A failed load must not look like a list without companies.
    expect(screen.queryByText('暂无数据')).toBeNull();
  });
});

test('an archive that cannot be loaded shows nothing of the one before', async () => {
  playServices(({ path, query }) => {
    // Only company 1 can be loaded. The id is compared as a string because it is read from the
    // query.
    if (query.id !== '1') return { code: 500 };
    // Ids and names run from 0 to 24, so the ten shops drawn are 店0 to 店9, and 店10 is the first
    // that must be left out.
    const shopList = Array.from({ length: 25 }, (_, index) => ({ id: index, name: `店${index}` }));
    return ok(path.endsWith('/detail') ? { name: '洁安' } : { shopList });
  });
  openScreens({ Main: '首页', Archives: ArchivesIndex }, [
    { name: 'Main' },
    { name: 'Archives', params: { id: 1 } },
  ]);
  await settle();
  expect(screen.getByText('洁安')).toBeOnTheScreen();
  // The played detail carries no status, which gives the fallback text.
  expect(screen.getByText('合作未通过')).toBeOnTheScreen();
  // The names are joined into one text, so each Text is searched for a part of its content instead
  // of an exact match.
  expect(screen.UNSAFE_getAllByType(Text).some(({ props }) => String(props.children).includes('店10'))).toBe(
    false,
  );
  // Changes the id on the mounted screen, so the first archive would stay visible if its data were
  // carried over.
  act(() => navigation.setParams({ id: 2 } as never));
  await settle();
  expect(screen.queryByText('洁安')).toBeNull();
  expect(screen.getByText('重新加载')).toBeOnTheScreen();
});

// The rows are a value that is no list, a list with nothing usable in it, and one where a usable
// entry follows a null.
test.each([
  ['x', '暂无数据'],
  [[null], '暂无数据'],
  [[null, { id: 1, name: '华东' }], '华东'],
])('where a company works is shown as far as it is named, as by %j', async (list, text) => {
  openScreens({ Jurisdiction: JurisdictionIndex }, [
    { name: 'Jurisdiction', params: { type: 'Organization', list } },
  ]);
  await settle();
  expect(screen.getByText(text)).toBeOnTheScreen();
});
