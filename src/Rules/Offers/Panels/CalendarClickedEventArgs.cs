using Game.Rewards;

namespace Game.Offers.Panels;

/// The pack of daily rewards whose calendar the player wants to see. He can also open the calendar before buying the pack.
public readonly record struct CalendarClickedEventArgs(string offerDisplayName, PlayerRewardsPackData rewardsPack, bool didPurchase);
