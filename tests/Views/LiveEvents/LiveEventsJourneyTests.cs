using Engine.Input;
using Game.LiveEvents;
using Game.Players;
using Tests.Players;
using Xunit;
using static Game.Missions.MissionType;

namespace Tests.LiveEvents;

/// From the kingdom, by clicks.
public sealed class LiveEventsJourneyTests : IDisposable
{
    readonly StartedGame started = new(disk: GrownPlayer.Disk(30));
    readonly PlayedGame game;

    public LiveEventsJourneyTests()
    {
        game = started.Game;
        game.Host.Run(() => Task.FromResult(started.Player));
        Screens.Sample.OpenKingdom(game);
        game.GoToTheFair();
        game.Settled();
    }

    int Coins => game.Player.GetDeckCurrency(game.Running(ArtifactsAndSummonDeck).Id);

    public void Dispose()
    {
        Assert.Empty(game.Host.Errors);
        started.Dispose();
    }

    [Fact]
    public void Blows_on_the_anvil_bring_points_and_these_a_prize()
    {
        game.Tap("LiveEvents").See("Sparks Fly").Settled().Tap("SceneryPanel#2").See("Points: 0 / *").Settled().Tap("Go").See("HeroCell").Settled();
        game.Tap("HeroCell#8").See("Artifacts").Settled().Tap("Artifacts").Settled().Tap("WeaponSlot").Settled().Tap("ArtifactPickerItemView#1").Settled().Tap("Equip").See("To level 4").Settled();
        game.Tap("To level 4").See("To level 8").See("Sparks Fly").Settled();
        for (var closed = 0; closed < 5 && game.Host.Onlooker.PointOf("Home") is null; closed++) game.Press(Key.Escape).Settled();

        var gold = game.Player.gold;
        game.Tap("Home").Tap("LiveEvents").Settled().Tap("SceneryPanel#2").See("Points: 20 / *").Settled().Tap("3K").Until(() => game.Player.gold > gold, "get the gold");
        gold = game.Player.gold;
        game.Settled().Tap("3K").See("Gold").Press(Key.Escape);
        Assert.Equal(gold, game.Player.gold);
    }

    [Fact]
    public void A_tournament_has_rivals_and_a_booster()
    {
        game.Earn(DragonSummonTournament, 30);
        game.Tap("Tournaments").See("Dragon Dawn").Settled().Tap("SceneryPanel").See("Ranking").Settled().Tap("RowPlate#2").See("Last seen").Settled().Press(Key.Escape).Miss("Last seen");

        var diamonds = game.Player.diamonds;
        game.Tap("160").See("All that it holds").Settled().Tap("Buy now").Settled().Tap("Buy now").Until(() => game.Running(DragonSummonTournament).IsPaidTierActivated, "have the booster");
        Assert.Equal(diamonds - 160, game.Player.diamonds);
        game.Tap("Collect").See("Rewards").Settled().Tap("Rewards").Settled().SavePicture("Fair-Boosted");
        var gold = game.Player.gold;
        game.Tap("6.5K").Until(() => game.Player.gold > gold, "get the better prize");
    }

    [Fact]
    public void Coins_turn_cards_up_to_a_barrel()
    {
        game.Earn(ArtifactsAndSummonDeck, 630);
        game.Tap("LiveEvents").See("The King’s Cards").Settled().Tap("SceneryPanel").See("100 a card").Settled();
        for (var card = 1; card <= 6; card++) game.Tap("Touch").Settled();
        game.Tap("TapToOpen").Tap("CollectButton").See("6/12").Settled();
        Assert.Equal(30, Coins);
        game.Tap("Touch").See("Coins for cards").Settled().Tap("Go").See("500").Settled().Tap("20").Settled().Tap("Buy now");
        game.Until(() => Coins == 130, "have the coins");
    }

    [Fact]
    public void What_a_guild_reaches_together_is_for_each_who_helped()
    {
        game.Earn(TrainHeroesEvent, 2000);
        game.Pass(TimeSpan.FromDays(1));
        var gold = game.Player.gold;
        game.Tap("LiveEvents").See("Strong Together").Settled().Tap("SceneryPanel#3").See("Members").Settled().Tap("4K").Until(() => game.Player.gold > gold, "get the gold");
        gold = game.Player.gold;
        game.Settled().Tap("4K").See("Gold").Press(Key.Escape).Miss("Gold");
        Assert.Equal(gold, game.Player.gold);
        game.Settled().Tap("Members").See("2,000");
    }
}
