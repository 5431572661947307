using Game.Battles.Costs;
using Game.Currencies;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Battles;

public class BattleCurrencyTests
{
    /// The last type is unknown, as from a newer server. It counts as campaign energy, and is reported.
    [Theory]
    [InlineData(BattleCurrencyType.GuildKeys, 802, TopPanelCurrency.GuildEnergy, 0)]
    [InlineData(BattleCurrencyType.VazovidiBossKeys, 1013, TopPanelCurrency.VazovidiBossKeys, 0)]
    [InlineData(BattleCurrencyType.SeasonalBossCurrency, 1064, TopPanelCurrency.SeasonalBossBattleCurrency, 0)]
    [InlineData((BattleCurrencyType)99, 800, TopPanelCurrency.Energy, 2)]
    public void ABattlesCurrencyIsAnItemAndHasItsBar(BattleCurrencyType currency, int item, TopPanelCurrency bar, int reported)
    {
        using var reports = new Reports();
        Assert.Equal((item, bar, reported), (currency.ToItemId(), currency.ToCurrencyBarType(), reports.All.Count));
    }
}
