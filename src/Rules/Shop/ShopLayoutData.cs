using Game.Campaign;
using Infrastructure.Content;

namespace Game.Shop;

/// The layout of the shop, from shop.json: tabs, sections and items.
[Table("shop/shop.json")]
public sealed class ShopLayoutData
{
    public IReadOnlyList<TabData> tabs { get; init; } = [];

    public IEnumerable<ShopItemSingleData> AllItems => tabs.SelectMany(tab => tab.sections).SelectMany(section => section.items);

    public sealed record TabData
    {
        /// What a tab of the shop contains: items in sections, the game's own offers, or offers from the server.
        public enum Type { Items = 0, LocalOffers = 1, RemoteOffers = 2 }

        public Type type { get; init; }
        public required string displayName { get; init; }
        public IReadOnlyList<SectionData> sections { get; init; } = [];
    }

    public sealed record SectionData : IUnlockable
    {
        public string title { get; init; } = "";

        /// Identifies this section of the shop, so that other screens can open the shop there.
        public ShopSectionLinkType linkType { get; init; }
        public IReadOnlyList<ShopItemSingleData> items { get; init; } = [];
        public UnlockItemType? unlockCondition { get; init; }
    }

    /// A part of the shop that is hidden until the given feature is unlocked.
    public interface IUnlockable
    {
        UnlockItemType? unlockCondition { get; }
    }
}

public enum ShopSectionLinkType { None = 0, Gold = 1, Diamonds = 2, ResourcesWithDiamonds = 3 }
