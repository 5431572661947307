/*
 * Builds a shop tab's visible sections from its layout data, looking up a purchasable item for
 * each entry. Locked entries and those without an item are left out.
 */
using Game.Campaign;
using Infrastructure.Clocks;
using Infrastructure.Localization;

namespace Game.Shop;

/// A shop tab with sections of items. Sections that belong to a locked feature are hidden.
public sealed class ShopItemsTabViewModel(ShopLayoutData.TabData tabData, NonFiatIAPBroker nonFiatBroker,
    IAPBroker store, IUnlockConditionsManager unlocks, ITimeProvider clock)
    : IShopTabViewModel
{
    public sealed record Section(string Title, ShopSectionLinkType LinkType, IReadOnlyList<ShopItemSingleViewModel> Items);

    public ShopLayoutData.TabData TabData => tabData;

    /// <summary>
    /// Rebuilt at each call, so new unlocks show up. A section without any tiles left is dropped.
    /// </summary>
    public IReadOnlyList<Section> GetSections() =>
    [
        .. from section in tabData.sections.Where(IsUnlocked)
           let shown = section.items.Where(IsUnlocked).Select(Tile).OfType<ShopItemSingleViewModel>().ToList()
           where shown.Count > 0
           select new Section(section.title == "" ? "" : section.title.Translate(), section.linkType, shown),
    ];

    /// <summary>
    /// The cast applies only to the store's result; a store product that isn't a ShopItemInstance
    /// gives no tile.
    /// </summary>
    ShopItemSingleViewModel? Tile(ShopItemSingleData item) =>
        (nonFiatBroker.TryGetIAP(item.config.uniqueId) ?? store.TryGetIAP(item.config.uniqueId) as ShopItemInstance) is { } instance
            ? new(instance, item.displayData, clock) : null;

    /// <summary>
    /// Without a condition, a section or item counts as unlocked.
    /// </summary>
    bool IsUnlocked(ShopLayoutData.IUnlockable thing) => thing.unlockCondition is not { } feature || unlocks.IsUnlocked(feature);
}
