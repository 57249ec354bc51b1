/** The companion page with the food-safety coaching tasks that wait for the user. */
export const coachingTasksPage =
  'tasks/list/principal/patrol?taskStatus=NOT_READY&subType=FOOD_SAFETY_ARRIVE_SHOP&queryType=principal&workType=patrol';
