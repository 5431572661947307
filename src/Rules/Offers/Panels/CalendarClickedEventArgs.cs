using Game.Rewards;

namespace Game.Offers.Panels;

/// The player wants to see all days of a pack, bought or not.
public readonly record struct CalendarClickedEventArgs(string offerDisplayName, PlayerRewardsPackData rewardsPack, bool didPurchase);
