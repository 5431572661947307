using Game.Campaign;
using Infrastructure.Content;

namespace Game.Shop;

/// What stands where in the shop.
[Table("shop/shop.json")]
public sealed class ShopLayoutData
{
    public IReadOnlyList<TabData> tabs { get; init; } = [];

    public IEnumerable<ShopItemSingleData> AllItems => tabs.SelectMany(tab => tab.sections).SelectMany(section => section.items);

    public sealed record TabData
    {
        /// Goods in sections, the game's own offers, those of the online world.
        public enum Type { Items = 0, LocalOffers = 1, RemoteOffers = 2 }

        public Type type { get; init; }
        public required string displayName { get; init; }
        public IReadOnlyList<SectionData> sections { get; init; } = [];
    }

    public sealed record SectionData : IUnlockable
    {
        public string title { get; init; } = "";

        /// By this other screens lead to it.
        public ShopSectionLinkType linkType { get; init; }
        public IReadOnlyList<ShopItemSingleData> items { get; init; } = [];
        public UnlockItemType? unlockCondition { get; init; }
    }

    /// Stays away until the feature is there.
    public interface IUnlockable
    {
        UnlockItemType? unlockCondition { get; }
    }
}

public enum ShopSectionLinkType { None = 0, Gold = 1, Diamonds = 2, ResourcesWithDiamonds = 3 }
