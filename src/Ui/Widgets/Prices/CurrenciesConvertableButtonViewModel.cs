using Game.Players;
using Game.Rewards.Items;
using static Game.Widgets.Prices.CurrenciesCostButton;

namespace Game.Widgets.Prices;

/// Distributes a price among several currencies with fixed exchange rates.
public sealed class CurrenciesConvertableButtonViewModel
{
    readonly IReadOnlyList<CurrencyMeta> currenciesByOrder;
    readonly IPlayer player;

    /// A currency in which a part of the price can be paid. MultFromBase is the value of one unit in units of the first currency.
    public readonly record struct CurrencyMeta(PurchaseableItemTypes ItemType, int ItemId, int MultFromBase);

    CurrenciesConvertableButtonViewModel(IReadOnlyList<CurrencyMeta> currenciesByOrder, IPlayer player)
        => (this.currenciesByOrder, this.player) = (currenciesByOrder, player);

    /// Returns how much of each currency the player needs to pay this price, the least valuable currency first. If he has too little, the missing amount is
    /// added to the first currency.
    public List<CurrencyButtonMeta> CreateMetasForCurrenciesButton(int costInBaseCurrency)
    {
        var (used, missing) = PayWithLargest(costInBaseCurrency);
        ChangeIntoSmaller(used);
        var metas = new List<CurrencyButtonMeta>();
        for (var i = 0; i < used.Length; i++)
        {
            var isBase = currenciesByOrder[i].MultFromBase == currenciesByOrder[0].MultFromBase;
            var amount = used[i] + (isBase ? missing / currenciesByOrder[0].MultFromBase : 0);
            if (amount == 0) continue;
            var currency = currenciesByOrder[i];
            metas.Add(new(currency.ItemType, currency.ItemId, () => player.itemAmount(currency.ItemType, currency.ItemId))
            {
                amountNeeded = amount,
                shouldShowAmountNeededWhenUnavailable = isBase,
            });
        }
        return metas;
    }

    (int[] Used, int Lacking) PayWithLargest(int cost)
    {
        var used = new int[currenciesByOrder.Count];
        for (var i = used.Length - 1; i >= 0; i--)
        {
            used[i] = Math.Min(Owned(i), cost / Worth(i));
            cost -= Worth(i) * used[i];
        }
        return (used, cost);
    }

    /// Changes the amounts with which a price is paid, so that less valuable currencies replace more valuable ones as far as the player has enough of them.
    /// `used` contains the amount of each currency, the least valuable first.
    void ChangeIntoSmaller(int[] used)
    {
        for (var pass = 1; pass < used.Length; pass++)
            for (var large = used.Length - 1; large > 0; large--)
                for (var small = 0; small < large; small++)
                {
                    var spare = (Owned(small) - used[small]) * Worth(small);
                    var changed = Math.Min(Worth(large) * used[large], spare) / Worth(large);
                    used[large] -= changed;
                    used[small] += changed * Worth(large) / Worth(small);
                }
    }

    int Owned(int index) => player.itemAmount(currenciesByOrder[index].ItemType, currenciesByOrder[index].ItemId);
    int Worth(int index) => currenciesByOrder[index].MultFromBase;

    public sealed class Factory(ILocalPlayerProvider players)
    {
        public CurrenciesConvertableButtonViewModel Create(IReadOnlyList<CurrencyMeta> currenciesByOrder)
            => new(currenciesByOrder, players.Player);
    }
}
