using Game.Rewards;

namespace Game.Shop;

/// What the player comes to the shop for: a section, or the first item that gives a kind of reward.
public sealed record ShopScreenState(ShopSectionLinkType sectionLinkType, RewardType? rewardToFocus = null);
