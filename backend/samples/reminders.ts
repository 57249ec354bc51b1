/** What brand staff is reminded of that no other service here knows. */
export const reminders = {
  recruits: 4,
  appeals: 2,
  foodSafetyShopIds: ['1003', '1005'],
};
