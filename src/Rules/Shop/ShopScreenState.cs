using Game.Offers.Panels;
using Game.Rewards;

namespace Game.Shop;

/// What the player comes to the shop for: a section, the first item that gives a kind of reward, one item, one offer, or a kind of tab.
public sealed record ShopScreenState(ShopSectionLinkType sectionLinkType = ShopSectionLinkType.None, RewardType? rewardToFocus = null)
{
    public ShopItemInstanceData? shopItemToFocus { get; init; }
    public IBaseOfferPanelViewModel? offerToFocus { get; init; }
    public ShopLayoutData.TabData.Type? tabType { get; init; }

    /// Where the player was before.
    public int? forcedTabIndex { get; init; }
    public float forcedScrollPosition { get; init; }
}
