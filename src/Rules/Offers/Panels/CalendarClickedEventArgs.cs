using Game.Rewards;

namespace Game.Offers.Panels;

/// The pack whose days are shown in a calendar. The player can also open the calendar before buying the pack.
public readonly record struct CalendarClickedEventArgs(string offerDisplayName, PlayerRewardsPackData rewardsPack, bool didPurchase);
