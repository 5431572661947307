using Game.Players;
using Game.Rewards;
using Game.Saves;
using Game.Shop;
using Game.StaticData.Economy;

namespace Game.GetMore;

/// Sells the missing amount of a resource for diamonds.
public sealed class MissingResourcePurchaseService(ILocalPlayerProvider players, ISaveGameService saves, IRewardTypeToDiamondsConverter values)
{
    const string Sink = "MissingResource", Source = "MissingResourceDiamondSubstitution";

    /// The amount of a resource that the player lacks, and its price in diamonds. Null if he lacks nothing, or if the resource can't be bought with diamonds.
    public (PlayerReward Goods, int Diamonds)? FindOffer(GetMoreGenericViewModel viewModel)
    {
        if (viewModel is not { MissingAmount: > 0 and var missing, AsReward: { IsEmpty: false } one }) return null;
        // decimal, since a double would round some prices up
        var price = (decimal)values.GetDiamondConversionPriceForReward(one, ifNotFound: 0, considerAmount: false);
        var diamonds = decimal.Ceiling(price * missing);
        if (diamonds is < 1 or > int.MaxValue) return null;
        var goods = one.GetCopy();
        goods.amount = missing;
        return (goods, (int)diamonds);
    }

    public bool TryBuy(PlayerReward goods, int diamonds)
    {
        using var _ = saves.BeginTransaction();
        if (players.LocalPlayer is not { } player || !player.TrySpend(PurchaseCurrency.Diamonds, diamonds, Sink)) return false;
        player.CollectReward(goods, new(Source));
        return true;
    }
}
