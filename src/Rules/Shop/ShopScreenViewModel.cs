/*
 * Turns a request to open the shop into a tab index by taking the first presented tab that fits. A
 * restored index wins over an offer, an offer over a tab type, and section or item links come
 * last.
 */
using Game.Offers.Panels;
using Game.Rewards;

namespace Game.Shop;

/// Finds the tab and the position for which the shop was opened.
public sealed class ShopScreenViewModel(ShopTabViewModelProvider tabs, ShopItemLocator locator)
{
    public IReadOnlyList<IShopTabViewModel> PresentedTabs => tabs.ViewModels;

    /// Returns the index of the shop tab that contains the requested offer, item or section. 0 if none does.
    public int GetTabFor(ShopScreenState state)
    {
        var index = state switch
        {
            { forcedTabIndex: { } known } => known,
            { offerToFocus: { } offer } => FindOffer(offer),
            { tabType: { } type } => Find(tab => tab.TabType == type),
            _ => Find(tab => tab is ShopItemsTabViewModel goods && goods.GetSections().Any(section =>
                IsSectionForLink(section, state) || section.Items.Any(item => IsItemForLink(item, state)))),
        };
        // Find gives -1 when nothing fits, which becomes 0 here. With three tabs, a restored index
        // of 5 becomes 2. The inner Max keeps the upper bound at 0 when there are no tabs, since
        // Clamp throws if it is below the lower one.
        return Math.Clamp(index, 0, Math.Max(0, PresentedTabs.Count - 1));
    }

    public static bool IsSectionForLink(ShopItemsTabViewModel.Section section, ShopScreenState state) =>
        state.sectionLinkType != ShopSectionLinkType.None && section.LinkType == state.sectionLinkType;

    public bool IsItemForLink(ShopItemSingleViewModel item, ShopScreenState state) =>
        (state.shopItemToFocus ?? ItemThatGives(state.rewardToFocus)) is { } wanted && wanted.Config.uniqueId == item.Purchasable.UniqueId;

    ShopItemInstanceData? ItemThatGives(RewardType? reward) => reward == null ? null
        : locator.GetShopItemMatchingReward(grantedReward => grantedReward.rewardType == reward);

    int FindOffer(IBaseOfferPanelViewModel offer)
    {
        // This judges the offer by its own flags and the tab's type, so it works before the tab
        // has loaded its panels.
        var index = Find(tab => tab is ShopOfferTabViewModel offers && offers.ShouldContainOffer(offer));
        if (index < 0) return Find(tab => tab.TabType == ShopLayoutData.TabData.Type.RemoteOffers);
        ((ShopOfferTabViewModel)PresentedTabs[index]).OfferToFocusOn = offer;
        return index;
    }

    int Find(Func<IShopTabViewModel, bool> fits) => PresentedTabs.Index().Where(tab => fits(tab.Item)).Select(tab => tab.Index).FirstOrDefault(-1);
}
