/** The privilege codes of shop staff, by the name of what they open. The service sends exactly these texts. */

export const HomePermissionEnum = {
  视频监控: '$app$shop$home$video$monitor',
  招聘管理: '$app$recruit',
  食安档案_食安手册: '$app$food$system$manual',
  货物管理: 'ERPEntry',
  诊断周报: '$app$shop$home$diagnosis$weekly$report',
  营业数据: '$app$shop$home$business$data',
  外卖推广: '$app$flow$takeaway$spread',
} as const;

/**
 * Underscores in the keys show what lies under what, but the codes need not follow: 任务中心 is
 * 'selftask$taskcenter$view', while 任务中心_创建任务 begins with '$app$shop$task'. A child's code
 * therefore can't be built from its parent's, nor a parent recognised by a prefix.
 */
export const TaskPermissionEnum = {
  任务中心: 'selftask$taskcenter$view',
  任务中心_创建任务: '$app$shop$task$task$center$create$task',
  报告中心: 'selftask$reportcenter$view',
  售后工单: 'vorta$orders',
} as const;

/**
 * Brand staff have an enum of this same name with other members, which is why permissionEnums
 * exports each file under its own namespace.
 */
export const MyPermissionEnum = {
  证照管理: 'me$idcard',
} as const;

/**
 * DataViewBoardEnums takes its values from this object, so an entry added here also opens the data
 * boards as a whole. 到家加盟业主看板 is the one code without the '$app$shop$data$view$board' prefix, so
 * picking board codes by prefix would lose it.
 */
export const DataViewBoardPermissionEnum = {
  自检实时情况: '$app$shop$data$view$board$self$check$real$time$situation',
  自检实时情况_自检看板: '$app$shop$data$view$board$self$check$real$time$situation$self$check$view$board',
  自检实时情况_到店巡检看板:
    '$app$shop$data$view$board$self$check$real$time$situation$reach$shop$patrol$view$board',
  自检实时情况_视频云巡检看板:
    '$app$shop$data$view$board$self$check$real$time$situation$video$cloud$patrol$view$board',
  自检实时情况_食安线下稽核看板:
    '$app$shop$data$view$board$self$check$real$time$situation$food$safety$offline$auditing$view$board',
  自检实时情况_食安线上稽核看板:
    '$app$shop$data$view$board$self$check$real$time$situation$food$safety$online$auditing$view$board',
  自检实时情况_诊断巡检看板:
    '$app$shop$data$view$board$self$check$real$time$situation$$diagnosis$patrol$view$board',
  智慧运营看板: '$app$shop$data$view$board$wisdom$operator$view$board',
  作战小组数据看板: '$app$shop$data$view$board$fight$team$group$data$view$board',
  作战小组数据看板_业绩看板:
    '$app$shop$data$view$board$fight$team$group$data$view$board$performance$view$board',
  作战小组数据看板_满意度数据看板:
    '$app$shop$data$view$board$fight$team$group$data$view$board$degree$of$satisfaction$data$view$board',
  作战小组数据看板_食安数据看板:
    '$app$shop$data$view$board$fight$team$group$data$view$board$food$safety$data$view$board',
  作战小组数据看板_人力数据看板:
    '$app$shop$data$view$board$fight$team$group$data$view$board$manpower$data$view$board',
  作战小组数据看板_市场分析看板:
    '$app$shop$data$view$board$fight$team$group$data$view$board$market$analysis$view$board',
  到家加盟业主看板: 'dataBoard:arriveBoards',
} as const;

/** Any of these opens the data boards. */
export const DataViewBoardEnums = Object.values(DataViewBoardPermissionEnum);
