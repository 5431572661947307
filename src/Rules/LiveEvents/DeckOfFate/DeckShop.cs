using Game.Players;
using Game.Rewards.Items;
using Game.Shop;
using Infrastructure.Clocks;
using Infrastructure.Content;

namespace Game.LiveEvents.DeckOfFate;

/// The packs of coins that are sold for the event Deck of Fate, in which each card costs coins to turn over.
[Table("live-events/deck-shop.json")]
public sealed class DeckShopDataObject
{
    public IReadOnlyList<ShopItemSingleData> items { get; init; } = [];
}

/// The dialog that sells coins for turning cards in the event Deck of Fate. Uses the shop's tiles and purchases. Prices always come from the content, not
/// from saved data.
public sealed class DeckShopDialogViewModel(
    DeckShopDataObject shop, NonFiatIAPBroker broker, ShopProductCatalogue store, ILocalPlayerProvider players, ITimeProvider clock)
{
    public IReadOnlyList<ShopItemSingleViewModel> CreateShopItems() => players.LocalPlayer is not { } player ? [] :
        [.. shop.items.Select(item => new ShopItemSingleViewModel(Register(item, player), item.displayData, clock))];

    ShopItemInstance Register(ShopItemSingleData item, IPlayer player)
    {
        var instance = broker.RegisterOrUpdateInstance(player.GetOrCreateShopItemInstanceData(item, clock));
        instance.TryAttachLateProduct(store.Find(item.config.bundleId));
        return instance;
    }
}

sealed class DeckShopValidator(DeckShopDataObject shop) : IContentValidator
{
    public IEnumerable<string> Mistakes() =>
        from item in shop.items
        where !HasPrice(item.config)
            || item.config is not { uniqueId.Length: > 0, rewards: [{ itemId: ConsumableItemSystem.ITEM_ID_DECK_CURRENCY, amount: > 0 }] }
        select $"live-events/deck-shop.json: {item.config.uniqueId} must give coins for a price";

    static bool HasPrice(ShopItemConfig item) => item.currency == PurchaseCurrency.Fiat
        ? item.bundleId is { } product && new DiamondPricedProduct(product).Tier > 0
        : item is { gameResourceCost: > 0, bundleId: null or "" };
}
