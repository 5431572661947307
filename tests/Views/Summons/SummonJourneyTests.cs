/*
 * Plays summons from the buildings of the kingdom to their results: horns in the tavern, eggs in
 * the nest, shards, dragon coins and a seasonal summon. The constructor opens the kingdom,
 * authenticates and then logs the player in, all before a test begins. Tests set a balance with
 * Have, summon by taps and compare it with HornsOf afterwards. Dispose also checks that the host
 * has met no errors.
 */
using Engine.Input;
using Game.Characters;
using Game.Cloud;
using Game.Empire;
using Game.Empire.Houses;
using Game.Fusion;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Summons;
using Game.Summons.List;
using Game.Summons.Odds;
using Game.Summons.Reveal;
using Infrastructure.Clocks;
using Tests.Heroes;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Summons;

[TestsScene(SummonStatsScene.Name)]
public sealed class SummonJourneyTests : IDisposable
{
    /// <summary>
    /// The fixed ids of two summons, which also form the names of their buttons, such as "Summon2".
    /// </summary>
    const int King = 2, Egg = 101;

    readonly StartedGame started = new(disk: GrownPlayer.Disk(30));

    public SummonJourneyTests()
    {
        // Keeps the question for a rating from appearing in the middle of a journey.
        Player.data.didShowAskForRatingPopup = true;
        _ = Game.Kingdom;
        Game.Do(() => started.Get<IFirebaseManager>().AuthenticateAnonymously());
        // The login below needs an authenticated connection, so it can't start earlier.
        Game.Until(() => started.Get<IFirebaseManager>().IsAuthenticated, "the server");
        Game.Open(() => started.Get<IFirebaseManager>().Login(Player));
        Game.HearAll();
    }

    PlayedGame Game => started.Game;
    IPlayer Player => started.Player;

    public void Dispose()
    {
        Assert.Empty(Game.Host.Errors);
        started.Dispose();
    }

    [Fact]
    public void In_the_tavern_one_is_called_then_another_then_ten_and_the_tenth_call_has_its_prize()
    {
        // Enough for two single calls and two of ten, which take 22 and leave 10.
        Have(SummonCurrency.UNCOMMON, 32);
        var (before, prizes) = (Player.AllCharacters.Count, HornsOf(SummonCurrency.COMMON));
        Game.Tap("Tavern").Tap($"Summon{King}").Tap("Odds").See("Chances").Tap("CloseButton").Miss("CloseButton");

        // Waits for 30 horns before looking for "Done", because that proves the second call has
        // been paid and the button isn't a leftover of the first.
        Game.Tap("SummonOne").See("AGAIN", seconds: 60).Tap("AGAIN").Until(() => HornsOf(SummonCurrency.UNCOMMON) == 30, "the second call").See("Done", seconds: 60).Tap("Done");
        Game.Tap("SummonMany").See("SummonAgain", seconds: 60).Tap("SummonAgain").Host.Run(seconds: 2);
        Assert.NotNull(Game.Shown<SummonAnimationManager>());      // the end of the first animation doesn't stop the second one
        Game.See("SummonAgain", seconds: 60).Settled().SavePicture("Journey-Ten");
        Game.Tap("Done").Miss("Done").See("SummonOne");
        // Each horn spent has brought one hero: 1 + 1 + 10 + 10 = 22.
        Assert.Equal((before + 22, 10), (Player.AllCharacters.Count, HornsOf(SummonCurrency.UNCOMMON)));

        Game.Settled().SavePicture("Journey-Milestone");
        Game.Tap("Prize").Tap("Collect").Miss("Collect");
        // The prize for reaching ten calls is 2 horns of the common kind, which none of these
        // calls spends.
        Assert.Equal(prizes + 2, HornsOf(SummonCurrency.COMMON));
    }

    /// "Done" is at the position of the button for one summon, and the button for ten more at that of the last ten.
    [Theory]
    [InlineData("SummonOne", .4, 1)]
    [InlineData("SummonOne", .9, 1)]
    [InlineData("SummonMany", .9, 10)]
    public void Whoever_clicks_on_and_on_pays_for_one_call(string button, double every, int price)
    {
        Have(SummonCurrency.UNCOMMON, 32);
        Game.Tap("Tavern").Tap($"Summon{King}").Settled();
        Game.Host.Touches.FiltersPresses = true;
        // Measured once, so that the clicks keep hitting the same spot whatever button has moved
        // there in the meantime.
        var point = Game.Host.StageInspector.PointOf(button)!.Value;
        // 30 clicks take 12 seconds at .4 and 27 seconds at .9, so they go on while the animation
        // plays.
        for (var clicks = 0; clicks < 30; clicks++)
        {
            Game.Host.Touches.Click(point.X, point.Y);
            Game.Host.Run(every);
        }
        // Leaves 31 after a single summon and 22 after ten, however many clicks followed the
        // first.
        Assert.Equal(32 - price, HornsOf(SummonCurrency.UNCOMMON));
    }

    /// An errand opens the summon directly, with the list already below it.
    [Fact]
    public void Whoever_comes_back_from_a_summon_finds_counted_what_is_left()
    {
        Have(SummonCurrency.UNCOMMON, 77);
        Game.Do(() => Game.Kingdom.Get<ISummonListUIController>().ShowSummonList(SummonId.KingsSummon));
        // 76 is 77 less one horn. The list was already open beneath the summon, so it must update
        // its number and not keep the old one.
        Game.Tap("SummonOne").See("Done", seconds: 60).Tap("Done").Miss("Done").Press(Key.Escape).Settled().See("76");
    }

    [Fact]
    public void The_key_that_leads_back_passes_nobody_over_who_has_come_too()
    {
        var guests = new[] { "seraphine", "azhul" }
            .Select(name => new SummonedReward(PlayerReward.PlayerRewardHero(RealContent.IdOf(name)), IsNewHero: true, HadHero: false, Label: null));
        Game.Open(() => Game.Kingdom.Get<ISummonAnimationUIController>().PerformSummonAnimationOnly(new([.. guests])));
        // With two guests, the first Escape may only lead on to the second. "Done" appears with
        // the last one, and only then does the key close the screen.
        Game.See("Continue", seconds: 60).Press(Key.Escape).See("Done", seconds: 60).Press(Key.Escape).Miss("Done");
    }

    [Fact]
    public void Shards_make_a_hero_and_an_egg_a_dragon()
    {
        var shards = Game.Kingdom.Get<IPlayerShardsManager>();
        var hero = RealContent.Tables.CharactersBaseData.InitializedCharactersBaseDatas.First(one => one is { IsShardCharacter: true, Rarity: ObjectRarity.Legendary });
        // Adds the full price in shards, so the summon is possible whatever the player had.
        Game.Do(() => shards.AddShards(hero.id, shards.GetShardsCost(hero)));
        Game.Tap("Tavern").Tap("DragonsShop.ShardsSectionTitle").Tap(hero.CharClass).Tap("Summon").See("Done", seconds: 60).Tap("Done").Press(Key.Escape);
        Assert.Contains(Player.AllCharacters, one => one.BaseId == hero.id);

        var eggs = HornsOf(SummonCurrency.DRAGON_COMMON);
        Game.Tap("DragonsNest").Tap($"Summon{Egg}").Settled().Tap("SummonOne").See("Done", seconds: 60).Settled().SavePicture("Journey-Egg");
        Assert.Equal(eggs - 1, HornsOf(SummonCurrency.DRAGON_COMMON));
    }

    [Fact]
    public void Dragon_coins_lead_from_the_nest_to_the_shop_where_the_legend_of_the_day_runs_out()
    {
        Game.Do(() => Player.AddItemToInventory(PurchaseableItemTypes.DragonShopCurrency, ConsumableItemSystem.ITEM_ID_DRAGON_SHOP_CURRENCY, 3000));
        Game.Tap("DragonsNest").Tap($"Summon{Egg}").Settled().Tap("SummonOne").See("Done", seconds: 60).Settled().SavePicture("Journey-Coins");
        // Read after the summon, so that any coins it brought are already included.
        var coins = Player.DragonCoins;
        Game.Tap("DragonShop").Settled().Tap("250").See("Buy now").Settled().Tap("Max").Settled().SavePicture("Journey-DragonsShop");
        Game.Tap("Buy now").Tap("Collect").See("Sold out").Settled().SavePicture("Journey-SoldOut");
        // "Max" takes all 10 pieces of the day at 250 each, 2500 in total.
        Assert.Equal((coins - 2500, 10), (Player.DragonCoins, Player.data.DragonsShopSaveData.selectedLegendaryShardPurchaseCount));

        Game.Pass(TimeSpan.FromDays(1));
        // The limit is per day, so the offer is back the next morning.
        Game.Miss("Sold out");
    }

    /// The new hero stays visible until the player closes the screen, even after the season.
    [Fact]
    public void Nobody_is_called_again_when_the_season_has_ended()
    {
        var summons = Game.Kingdom.Get<IPlayerSummonManager>();
        // Which summons exist depends on the date, so time moves on in steps of 15 days until a
        // seasonal one is offered.
        while (!summons.SummonsData.Any(one => one.Config.isSeasonalSummon))
        {
            Game.Pass(TimeSpan.FromDays(15));
            Game.HearAll();
        }
        var summon = summons.SummonsData.First(one => one.Config.isSeasonalSummon);
        var currency = summon.Config.cost!.currency;
        // Just enough for one call, so the balance is zero when the season ends.
        Have(currency, summon.GetCost(isMultiSummon: false));
        Game.Tap(summon.IsDragonSummon ? "DragonsNest" : "Tavern").Tap($"Summon{summon.Config.fixedId}").Settled().Tap("SummonOne").See("AGAIN", seconds: 60);
        Game.Pass(TimeSpan.FromDays(100));
        Have(currency, 50);                                       // for example from a late message
        Game.Tap("AGAIN").See("This summon is over.");
        // With 50 at hand the refusal can't come from a lack of currency, and it must not cost
        // anything.
        Assert.Equal(50, HornsOf(currency));
    }

    [Fact]
    public void The_banner_of_the_tavern_counts_down_to_the_end_of_whatever_event_runs()
    {
        Game.HearAll().See("Shards of a legend!");
        Game.Pass(TimeSpan.FromDays(7));
        // A countdown stuck at zero would mean that the banner still follows an event that is
        // over.
        Game.HearAll().See("Shards of a legend!").Miss("0M 0S");       // bubbles of buildings are hidden behind a dialog
    }

    /// All four places are only used if a fourth egg is waiting.
    [Fact]
    public void Over_the_nest_three_eggs_make_room_for_a_fusion_that_ends()
    {
        Have(SummonCurrency.DRAGON_COMMON, 1);
        var egg = Player.data.summonsData.Find(summon => summon.Config.fixedId == Egg)!;
        // The fusion ends in a day, so it has a claim to a place among the bubbles.
        Player.data.DragonFusionEventInstances.Add(new(RealContent.Tables.Table<FusionEventsObject>().DragonEvents[0].Id, GameClock.Current.Now.AddDays(1).toTimestamp()));
        var nest = Game.Kingdom.Get<KingdomStructureViewModelProvider>().GetViewModel(KingdomStructureType.DragonsNest);
        // With three eggs the third one isn't shown; with four, three eggs and the fusion fill all
        // places. Select is lazy, so each number of eggs is set only when its signs are compared.
        Assert.Equal(["egg egg fusion", "egg egg fusion", "egg egg egg fusion"], new[] { 2, 3, 4 }.Select(SignsFor));

        string SignsFor(int eggs)
        {
            // Repeats the same summon, since only the number of entries matters here.
            Player.data.summonsData = [.. Enumerable.Repeat(egg, eggs)];
            return string.Join(' ', nest.Bubbles.Select(bubble => bubble.Look.Picture is null ? "egg" : "fusion"));
        }
    }

    /// <summary>
    /// Sets the balance to the amount by adding the difference, which is negative if the player has
    /// more: from 40 to 32 it adds -8.
    /// </summary>
    void Have(SummonCurrency currency, int amount) => Game.Do(() => Player.AddItemToInventory(PurchaseableItemTypes.Collectible, currency.ToItemId(), amount - HornsOf(currency)));
    int HornsOf(SummonCurrency currency) => Player.itemAmount(PurchaseableItemTypes.Collectible, currency.ToItemId());
}
