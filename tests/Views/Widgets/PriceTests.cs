/*
 * Checks how a price is split over medals of different worth, and what a price button does when
 * the player can or can't pay. The splitting test fills a Household's inventory and lets the
 * factory make metas from it. The button tests need no inventory: they put a button in a
 * HeadlessHost and feed it amounts through lambdas. xUnit makes a new instance for each case, so
 * no medals are carried over.
 */
using Engine.Building;
using Engine.Platform;
using Game.Kit;
using Game.Widgets.Prices;
using Tests.Players;
using Xunit;
using static Game.Rewards.Items.PurchaseableItemTypes;
using static Game.Widgets.Prices.CurrenciesConvertableButtonViewModel;

namespace Tests.Widgets;

public sealed class PriceTests : IDisposable
{
    readonly Household home = new();

    public void Dispose() => home.Dispose();

    /// Medals with the values 1, 10 and 100: what the player has, and what a price takes from him.
    [Theory]
    [InlineData("30 5 3", 250, "30 2 2")]
    [InlineData("10 1 1", 250, "140 1 1")]
    [InlineData("400 0 0", 250, "250")]
    [InlineData("0 0 0", 250, "250")]
    public void A_price_is_split_over_what_the_player_has(string owned, int price, string expected)
    {
        CurrencyMeta[] medals = [new(PillarsCurrency, 1, 1), new(PillarsCurrency, 2, 10), new(PillarsCurrency, 3, 100)];
        foreach (var (medal, amount) in medals.Zip(owned.Split(' '))) home.Player.AddItemToInventory(medal.ItemType, medal.ItemId, int.Parse(amount));
        // Small medals are spent first, and what is lacking is asked for in the smallest. From 30,
        // 5 and 3, a price of 250 takes 30 + 2 * 10 + 2 * 100. The medals 10, 1 and 1 are worth
        // 120, so the missing 130 raise the ones from 10 to 140.
        var metas = home.Create<Factory>().Create(medals).CreateMetasForCurrenciesButton(price);
        Assert.Equal(expected, string.Join(' ', metas.Select(meta => meta.amountNeeded)));
        Assert.Equal(owned is "30 5 3" or "400 0 0", CurrenciesCostButton.HasEnoughCurrencies(metas));
    }

    [Fact]
    public void A_price_tells_what_is_lacking_and_leads_there()
    {
        var (game, have, told) = (new HeadlessHost(), 12L, new List<string>());
        var price = game.Scene.Root.CurrenciesCostButton(Palette.Green).Center(400, 100);
        // The lambda captures the variable, so raising have later is seen without a new Init. The
        // potion has no amountNeeded and therefore reads FREE.
        price.Init([new(PillarsCurrency, 1, () => have) { amountNeeded = 140, shouldShowAmountNeededWhenUnavailable = true }, new(Potion, 2, () => 0)],
            () => told.Add("bought"), () => told.Add("lacking"));
        // Math.Min keeps the cut within FREE, which is shorter than 8 characters.
        Assert.Equal(["<color=#", "FREE"], price.CurrencyButtonSlots.Select(slot => slot.label.Text[..Math.Min(8, slot.label.Text.Length)]));
        price.IsInteractable = price.HasEnoughCurrencies();
        game.Run(seconds: .1);
        // A button that is not interactable still answers a click, with the second callback
        // instead of the first.
        game.Click(360, 800);
        have = 140;
        price.IsInteractable = price.HasEnoughCurrencies();
        price.Refresh();
        game.Click(360, 800);
        Assert.Equal(("140", "lacking bought"), (price.CurrencyButtonSlots[0].label.Text, string.Join(' ', told)));
    }

    [Fact]
    public void A_double_click_pays_a_price_in_several_currencies_once()
    {
        var (game, bought) = (new HeadlessHost(), 0);
        game.Touches.FiltersPresses = true;
        var price = game.Scene.Root.CurrenciesCostButton(Palette.Green).Center(400, 100);
        price.Init([new(PillarsCurrency, 1, () => 200) { amountNeeded = 20 }, new(PillarsCurrency, 2, () => 200) { amountNeeded = 5 }], () => bought++);
        for (var clicks = 0; clicks < 2; clicks++) game.Click(360, 800);
        Assert.Equal(1, bought);
    }
}
