/** The privilege codes of brand staff, by the name of what they open. The service sends exactly these texts. */

export const HomePermissionEnum = {
  派发诊断任务: '$app$distribute$diagnose$report',
  派发转办审核: '$app$diagnose$transfer$check',
  待审核招聘需求: '$app$recruit:audit',
  申诉待处理任务: '$app$complaint:waitForDeal',
  任务转办申请: '$app$task$transfer$application',
  任务转办申请_诊断任务权限外转派: '$app$task$transfer$application$diagnosis$permission$out$transfer',
  任务转办申请_到店巡检权限外转派: '$app$task$transfer$application$inspection$permission$out$transfer',
} as const;

/**
 * The keys nest by underscores, but the codes don't reliably do so: 任务中心_我派发的_紧急消杀 is
 * 'dataBoard:tasks:emergencyStructKill', outside the 'dataBoard:tasks:categorize:created' of its
 * parent. Look codes up by key instead of composing them. The five 报告中心 entries are also listed by
 * hand in reportEntrancePermissions, so a new kind of report needs a line there as well before its
 * code alone opens the report centre. Keys with an & are no valid identifiers, which is why they
 * are quoted here and need bracket access where they are used.
 */
export const SchedulePermissionEnum = {
  任务中心: 'dataBoard:tasks',
  任务中心_我处理的: 'dataBoard:tasks:categorize:principal',
  任务中心_我处理的_常规任务: 'dataBoard:tasks:categorize:principal:normal',
  任务中心_我处理的_巡检任务: 'dataBoard:tasks:categorize:principal:patrol',
  任务中心_我处理的_消杀任务: 'dataBoard:tasks:categorize:principal:structKill',
  任务中心_我处理的_任务中心_我处理的_消杀任务_消杀任务分配:
    '$app$supervisor$schedule$task$center$my$handle$disinfection$task$allot',
  任务中心_我派发的: 'dataBoard:tasks:categorize:created',
  任务中心_我派发的_常规任务: 'dataBoard:tasks:categorize:created:normal',
  任务中心_我派发的_紧急消杀: 'dataBoard:tasks:emergencyStructKill',
  任务中心_抄送我的: 'dataBoard:tasks:categorize:recipients',
  任务中心_抄送我的_常规任务: 'dataBoard:tasks:categorize:recipients:normal',
  任务中心_我管辖的: 'dataBoard:tasks:categorize:under',
  任务中心_我管辖的_常规任务: 'dataBoard:tasks:categorize:under:normal',
  任务中心_我管辖的_自检任务: 'dataBoard:tasks:categorize:under:selfPatrol',
  任务中心_我管辖的_巡检任务: 'dataBoard:tasks:categorize:under:patrol',
  任务中心_我管辖的_消杀任务: 'dataBoard:tasks:categorize:under:structKill',
  计划管理: '$app$planManagement',
  计划管理_创建计划: '$app$planManagement$create',
  计划管理_创建计划_到店巡检: '$app$planManagement$create$normal',
  计划管理_创建计划_视频云巡检: '$app$planManagement$create$video',
  计划管理_创建计划_食安线下稽核: '$app$planManagement$create$FOOD_SAFETY_NORMAL',
  报告中心_自检报告: 'app$report$selftask',
  报告中心_巡检报告: 'app$report$patrol',
  报告中心_巡检报告_食安点评: 'report:food:safety',
  报告中心_巡检报告_巡检点评: 'report:routineInspection:report:comment',
  报告中心_消杀报告: 'app$report$disinfection',
  创建任务: 'dataBoard:tasks:create:crop',
  创建任务_常规任务: 'dataBoard:tasks:create:normal:crop',
  创建任务_到店巡检计划外任务: 'dataBoard:tasks:create:patrol:unplanned:crop',
  创建任务_稽核任务: 'dataBoard:tasks:create:patrol:food:crop',
  创建任务_紧急消杀任务: 'dataBoard:tasks:create:disinfect:crop',
  '今日&待办任务_巡检任务': '$app$patroltask',
  '今日&待办任务_巡检第一待点评': 'app$report$PatrolFirstAwaitComment',
  '今日&待办任务_巡检第二待点评': 'app$report$PatrolSecondAwaitComment',
} as const;

/**
 * Shop staff have a 视频监控 too, but in their HomePermissionEnum and with the code
 * '$app$shop$home$video$monitor'. The equal key doesn't make the two codes interchangeable.
 */
export const MyPermissionEnum = {
  视频监控: 'home$video$view',
} as const;

/**
 * Has the same keys as the shop staff's table, apart from 到家加盟业主看板, which is found only there. The
 * codes name the supervisor instead of the shop, so a check has to take the table that fits the
 * role: the shop's code for 智慧运营看板 never equals the one here. Within the table the code of a group
 * is the beginning of its boards' codes, as with 作战小组数据看板 and 作战小组数据看板_业绩看板. Compare whole codes,
 * because a prefix match would take the right to one board for the right to the group.
 */
export const DataViewBoardPermissionEnum = {
  自检实时情况: '$app$supervisor$data$view$board$self$check$real$time$situation',
  自检实时情况_自检看板:
    '$app$supervisor$data$view$board$self$check$real$time$situation$self$check$view$board',
  自检实时情况_到店巡检看板:
    '$app$supervisor$data$view$board$self$check$real$time$situation$reach$shop$patrol$view$board',
  自检实时情况_视频云巡检看板:
    '$app$supervisor$data$view$board$self$check$real$time$situation$video$cloud$patrol$view$board',
  自检实时情况_食安线下稽核看板:
    '$app$supervisor$data$view$board$self$check$real$time$situation$food$safety$offline$auditing$view$board',
  自检实时情况_食安线上稽核看板:
    '$app$supervisor$data$view$board$self$check$real$time$situation$food$safety$online$auditing$view$board',
  自检实时情况_诊断巡检看板:
    '$app$supervisor$data$view$board$self$check$real$time$situation$diagnosis$patrol$view$board',
  智慧运营看板: '$app$supervisor$data$view$board$wisdom$operator$view$board',
  作战小组数据看板: '$app$supervisor$data$view$board$fight$team$group$data$view$board',
  作战小组数据看板_业绩看板:
    '$app$supervisor$data$view$board$fight$team$group$data$view$board$performance$view$board',
  作战小组数据看板_满意度数据看板:
    '$app$supervisor$data$view$board$fight$team$group$data$view$board$degree$of$satisfaction$data$view$board',
  作战小组数据看板_食安数据看板:
    '$app$supervisor$data$view$board$fight$team$group$data$view$board$food$safety$data$view$board',
  作战小组数据看板_人力数据看板:
    '$app$supervisor$data$view$board$fight$team$group$data$view$board$manpower$data$view$board',
  作战小组数据看板_市场分析看板:
    '$app$supervisor$data$view$board$fight$team$group$data$view$board$market$analysis$view$board',
} as const;

/** Any of these opens the report centre. */
export const reportEntrancePermissions = [
  SchedulePermissionEnum.报告中心_自检报告,
  SchedulePermissionEnum.报告中心_巡检报告,
  SchedulePermissionEnum.报告中心_巡检报告_食安点评,
  SchedulePermissionEnum.报告中心_巡检报告_巡检点评,
  SchedulePermissionEnum.报告中心_消杀报告,
];
