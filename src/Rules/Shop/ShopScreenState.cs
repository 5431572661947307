using Game.Offers.Panels;
using Game.Rewards;

namespace Game.Shop;

/// What to show when the shop is opened: a section, an item, an offer, a type of tab, or the first item that gives a type of reward.
public sealed record ShopScreenState(ShopSectionLinkType sectionLinkType = ShopSectionLinkType.None, RewardType? rewardToFocus = null)
{
    public ShopItemInstanceData? shopItemToFocus { get; init; }
    public IBaseOfferPanelViewModel? offerToFocus { get; init; }
    public ShopLayoutData.TabData.Type? tabType { get; init; }

    /// The tab to select when the previous state of the shop is restored.
    public int? forcedTabIndex { get; init; }
    public float forcedScrollPosition { get; init; }
}
