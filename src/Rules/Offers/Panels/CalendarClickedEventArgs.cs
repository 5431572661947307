using Game.Rewards;

namespace Game.Offers.Panels;

/// The player wants to see all days of a pack. Also possible before buying it.
public readonly record struct CalendarClickedEventArgs(string offerDisplayName, PlayerRewardsPackData rewardsPack, bool didPurchase);
