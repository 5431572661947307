using Game.Players;
using Game.Rewards.Items;
using Game.Shop;
using Infrastructure.Clocks;
using Infrastructure.Content;

namespace Game.LiveEvents.DeckOfFate;

/// The packs of coins that are for sale.
[Table("live-events/deck-shop.json")]
public sealed class DeckShopDataObject
{
    public IReadOnlyList<ShopItemSingleData> items { get; init; } = [];
}

/// The packs of coins, shown by the shop's tiles and sold as all its goods are. The content's prices hold, whatever was saved.
public sealed class DeckShopDialogViewModel(DeckShopDataObject shop, NonFiatIAPBroker broker, ILocalPlayerProvider players, ITimeProvider clock)
{
    public IReadOnlyList<ShopItemSingleViewModel> CreateShopItems() => players.LocalPlayer is not { } player ? [] :
        [.. shop.items.Select(item => new ShopItemSingleViewModel(broker.RegisterOrUpdateInstance(player.GetOrCreateShopItemInstanceData(item, clock)), item.displayData, clock))];
}

sealed class DeckShopCheck(DeckShopDataObject shop) : IContentCheck
{
    public IEnumerable<string> Mistakes() =>
        from item in shop.items
        where item.config is not { uniqueId.Length: > 0, gameResourceCost: > 0, currency: PurchaseCurrency.Diamonds, rewards: [{ itemId: ConsumableItemSystem.ITEM_ID_DECK_CURRENCY, amount: > 0 }] }
        select $"live-events/deck-shop.json: {item.config.uniqueId} must give coins for diamonds";
}
