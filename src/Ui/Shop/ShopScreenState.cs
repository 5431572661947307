using Game.Rewards;

namespace Game.Shop;

/// What the player comes to the shop for: a section, or the first item that gives a kind of reward.
public sealed record ShopScreenState(ShopSectionLinkType sectionLinkType, RewardType? rewardToFocus = null);

public enum ShopSectionLinkType { None = 0, Gold = 1, Diamonds = 2, ResourcesWithDiamonds = 3 }
