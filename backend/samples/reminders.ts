/** What brand staff is reminded of that no other service here knows. */
export const reminders = {
  recruits: 150,
  appeals: 5,
  foodSafetyShopIds: ['1003', '1005'],
};
