/*
 * Decides how the four tabs look and in which order they stand for each kind of role. Each kind
 * has a table of labels and pictures, two of them built from the shop's by overriding entries.
 * `tabsOf` picks a table by the role and returns it with the order, the owner's name and the label
 * colour.
 */
import type { ImageSourcePropType } from 'react-native';
import dataPicture from '@/assets/tabs/data.png';
import dataChosen from '@/assets/tabs/data-selected.png';
import reportPicture from '@/assets/tabs/disinfection/report.png';
import reportChosen from '@/assets/tabs/disinfection/report-selected.png';
import profilePicture from '@/assets/tabs/profile.png';
import profileChosen from '@/assets/tabs/profile-selected.png';
import shopCollage from '@/assets/tabs/shop/collage.png';
import shopCollageChosen from '@/assets/tabs/shop/collage-selected.png';
import shopHome from '@/assets/tabs/shop/home.png';
import shopHomeChosen from '@/assets/tabs/shop/home-selected.png';
import supervisorCollage from '@/assets/tabs/supervisor/collage.png';
import supervisorCollageChosen from '@/assets/tabs/supervisor/collage-selected.png';
import supervisorHome from '@/assets/tabs/supervisor/home.png';
import supervisorHomeChosen from '@/assets/tabs/supervisor/home-selected.png';
import supervisorProfile from '@/assets/tabs/supervisor/profile.png';
import supervisorProfileChosen from '@/assets/tabs/supervisor/profile-selected.png';
import schedulePicture from '@/assets/tabs/supervisor/schedule.png';
import scheduleChosen from '@/assets/tabs/supervisor/schedule-selected.png';
import taskPicture from '@/assets/tabs/task.png';
import taskChosen from '@/assets/tabs/task-selected.png';
import type { RoleKinds } from '../roles/roleKinds';
import type { TabParams } from '../routes/params';

interface TabLook {
  label: string;
  picture: ImageSourcePropType;
  /** The picture while the tab is the one shown. */
  chosen: ImageSourcePropType;
}

/**
 * Taken from the navigator's parameters, so a tab added there makes each table below incomplete
 * until it has a look.
 */
type TabName = keyof TabParams;

/**
 * Serves shop staff and any role without a kind of its own, and is the base of two tables below: a
 * change here shows there, too, where they do not override it.
 */
const shop: Record<TabName, TabLook> = {
  Home: { label: '首页', picture: shopHome, chosen: shopHomeChosen },
  Task: { label: '任务', picture: taskPicture, chosen: taskChosen },
  Collage: { label: '学院', picture: shopCollage, chosen: shopCollageChosen },
  Profile: { label: '我的', picture: profilePicture, chosen: profileChosen },
};

const brandStaff: Record<TabName, TabLook> = {
  Home: { label: '首页', picture: supervisorHome, chosen: supervisorHomeChosen },
  Task: { label: '日程', picture: schedulePicture, chosen: scheduleChosen },
  Collage: { label: '学院', picture: supervisorCollage, chosen: supervisorCollageChosen },
  Profile: { label: '我的', picture: supervisorProfile, chosen: supervisorProfileChosen },
};

/**
 * The spread has to come first, so that Home and Collage replace the shop's. Task and Profile stay
 * as the shop has them.
 */
const disinfection: Record<TabName, TabLook> = {
  ...shop,
  Home: { label: '报告', picture: reportPicture, chosen: reportChosen },
  Collage: { label: '数据', picture: dataPicture, chosen: dataChosen },
};

/**
 * Only the label of Home differs; the inner spread keeps the shop's two pictures, which would
 * otherwise be lost with the replaced entry.
 */
const auditor: Record<TabName, TabLook> = { ...shop, Home: { ...shop.Home, label: '报告' } };

/**
 * The keys are also the owner names that `tabsOf` returns. They must stay distinct, since the
 * navigator tells one role's tabs from another's by them.
 */
const looksOf = { shop, brandStaff, disinfection, auditor };

/** The tabs of a role from left to right and whose they are, with the colour of the chosen one's label. */
export function tabsOf({ isBrandStaff, isDisinfection, isAuditor }: RoleKinds) {
  // The first tab is the one React Navigation opens when no initial route is named: Task for
  // disinfection and auditors, Home for the others.
  const order: TabName[] =
    isDisinfection || isAuditor
      ? ['Task', 'Home', 'Collage', 'Profile']
      : ['Home', 'Task', 'Collage', 'Profile'];
  // The first match wins, and 'shop' stays if there is none. A role that is only an auditor gets
  // owner 'auditor', Task in front and the tint '#378BFF'.
  let owner: keyof typeof looksOf = 'shop';
  if (isBrandStaff) owner = 'brandStaff';
  else if (isDisinfection) owner = 'disinfection';
  else if (isAuditor) owner = 'auditor';
  return { order, owner, looks: looksOf[owner], tint: isBrandStaff ? '#2E3130' : '#378BFF' };
}
