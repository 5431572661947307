using Game.Players;
using Game.Saves;
using Game.Shop;
using Game.StaticData;

namespace Game.GetMore;

/// Merges several potions or runes into one of the next size, for gold.
public sealed class ItemMergeService(ILocalPlayerProvider players, ISaveGameService saves)
{
    /// The number of potions or runes that are merged into one of the next size, and the price in gold.
    public static (int Items, int Gold) RateOf(ExchangeMixerItemType source) => source switch
    {
        ExchangeMixerItemType.Basic => (DataLoader.GameEconomyData.lesserToGreaterPotionsCost, DataLoader.GameEconomyData.lesserToGreaterGoldCost),
        ExchangeMixerItemType.Advanced => (DataLoader.GameEconomyData.greaterToSuperiorPotionsCost, DataLoader.GameEconomyData.greaterToSuperiorGoldCost),
        _ => throw new ArgumentOutOfRangeException(nameof(source), source, "Nothing is larger."),
    };

    public int Held(IExchangeMixerItem mixerItem, ExchangeMixerItemType size) => players.LocalPlayer?.itemAmount(mixerItem.ItemType, mixerItem.IdOf(size)) ?? 0;

    public bool TryExchange(IExchangeMixerItem mixerItem, ExchangeMixerItemType source, int times)
    {
        var (items, gold) = RateOf(source);
        if (times < 1 || players.LocalPlayer is not { } player || (long)items * times > Held(mixerItem, source) || (long)gold * times > player.gold)
            return false;
        using var _ = saves.BeginTransaction();
        if (!player.TrySpend(PurchaseCurrency.Gold, gold * times, mixerItem.GoldSink)) return false;
        player.SubtractItemFromInventory(mixerItem.ItemType, mixerItem.IdOf(source), items * times);
        player.AddItemToInventory(mixerItem.ItemType, mixerItem.IdOf(source + 1), times);
        return true;
    }
}
