/*
 * Plays live events, tournaments, decks and guild events through the screens that a player would
 * use. The constructor opens the kingdom of a grown player, moves the clock to a day with events
 * of four kinds and closes the popups, so a test starts on the map. Tests then earn points
 * directly, click through lists and pages, and pass time to let events end. Events are looked up
 * anew by their mission type, because passing time changes which of them are live. Dispose finally
 * checks that the host has collected no errors.
 */
using Backend.Local;
using Engine.Input;
using Game.Bars;
using Game.Currencies;
using Game.Guilds;
using Game.LiveEvents;
using Game.LiveEvents.Booster;
using Game.LiveEvents.Home;
using Game.Missions;
using Game.Passes;
using Game.Players;
using Game.QuickGo;
using Game.Screens.Routing;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Tests.Guilds;
using Tests.Players;
using Xunit;
using static Game.Missions.MissionType;
using static Game.Passes.BattlePassTierRewardType;

namespace Tests.LiveEvents;

/// Tests from the kingdom, by clicks.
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
        game.HearAll();                                            // the calendar of the new day, and popups after it
    }

    /// <summary>
    /// Running expects exactly one live event of the type, so this can be read only while a deck is
    /// live.
    /// </summary>
    int Coins => game.Player.GetDeckCurrency(game.Running(ArtifactsAndSummonDeck).Id);

    /// The coins shown in the list of events.
    CurrencyBar DeckCoins => game.Host.Scene.Root.GetAll<CurrencyBar>(includeInactive: false).Single(bar => bar.Currency == TopPanelCurrency.DeckCurrency);

    /// <summary>
    /// Looks at the first tier only, on the free or the premium track.
    /// </summary>
    bool HasTaken(MissionType missionType, BattlePassTierRewardType track) => game.Running(missionType).Progress.GetStatus(0, track) == LiveEventTierStatus.Claimed;

    /// <summary>
    /// Runs after each test, so an error collected by the host fails a test whose own checks have
    /// passed.
    /// </summary>
    public void Dispose()
    {
        Assert.Empty(game.Host.Errors);
        started.Dispose();
    }

    [Fact]
    public void Blows_on_the_anvil_bring_points_and_these_a_prize()
    {
        game.Tap("LiveEvents").See("Sparks Fly").Settled().Tap("SceneryPanel#2").See("Points: 0 / *").Settled().Tap("Go").See("HeroCell").Settled();
        game.Tap("HeroCell#8").See("Artifacts").Settled().Tap("Artifacts").Settled().Tap("WeaponSlot").Settled().Tap("ArtifactPickerItemView#1").Settled().Tap("Equip").See("Upgrade to Level 4").Settled();
        game.Tap("Upgrade to Level 4").See("Upgrade to Level 8").See("Sparks Fly").Settled();
        // Goes back until Home can be found. The limit of five turns a screen that won't close
        // into a failing tap instead of an endless loop.
        for (var closed = 0; closed < 5 && game.Host.StageInspector.PointOf("Home") is null; closed++) game.Press(Key.Escape).Settled();

        var hammering = game.Running(UpgradeArtitactEventAndPeriodic);
        // The upgrade itself must have brought points, but not more than twice the first target.
        // The next line adds a whole target, so the first tier is reached whatever the upgrade was
        // worth.
        Assert.InRange(game.Events.GetScores(hammering).Points, 1, hammering.PersonalTiers[0].target * 2);
        game.Earn(UpgradeArtitactEventAndPeriodic, hammering.PersonalTiers[0].target);
        game.Tap("Home").Tap("LiveEvents").Settled().Tap("SceneryPanel#2").See("Rewards").Miss("Toast").Tap("Ground#2").Until(() => HasTaken(UpgradeArtitactEventAndPeriodic, FreeTier), "get the prize");
        var gold = game.Player.gold;
        // A second tap on the prize already taken must pay nothing, hence the gold noted just
        // before.
        game.Settled().Miss("Toast").Tap("Ground#2").Settled();
        Assert.Equal(gold, game.Player.gold);
    }

    [Fact]
    public void A_tournament_has_rivals_and_a_booster()
    {
        game.Earn(DragonSummonTournament, 30);
        game.Tap("Tournaments").See("Dragon Dawn").Settled().Tap("SceneryPanel").See("Ranking").Settled().Tap("RowBackground#2").See("Last seen").Settled().Press(Key.Escape).Miss("Last seen");

        var diamonds = game.Player.diamonds;
        // The purchase is complete only when the paid tier is active. Waiting for that keeps the
        // diamonds from being compared too early.
        game.Tap("ActionButton#2").See("Everything it holds").Settled().Tap("Buy now").Until(() => game.Running(DragonSummonTournament).IsPaidTierActivated, "have the booster");
        Assert.True(game.Player.diamonds < diamonds);
        // The booster opens the premium track, whose first prize is now taken with the points
        // earned at the start.
        game.Tap("Collect").See("Rewards").Settled().Tap("Rewards").Settled().Miss("Toast").Tap("Ground#3").Until(() => HasTaken(DragonSummonTournament, PremiumTier), "get the better prize");
    }

    [Fact]
    public void Whoever_reads_about_a_prize_until_the_event_is_over_finds_no_booster_for_sale()
    {
        game.Tap("Tournaments").See("Dragon Dawn").Settled().Tap("SceneryPanel").See("Ranking").Settled().Tap("Rewards").Settled().Miss("Toast").Tap("Ground#3").See("Get booster").Settled();
        // The tournament ends while the prize's details, with their offer of a booster, are still
        // open. The button of the page must then answer that the event is over instead of leading
        // to a sale.
        game.Pass(TimeSpan.FromDays(2));
        game.See("Ended").Tap("ActionButton").See("“Dragon Dawn” is over");
    }

    [Fact]
    public void The_offer_of_a_booster_goes_with_its_event()
    {
        game.Tap("Tournaments").See("Dragon Dawn").Settled().Tap("SceneryPanel").See("Ranking").Settled().Tap("ActionButton#2").See("Everything it holds").Settled();
        // Nothing is clicked after the time has passed: the open offer has to close by itself and
        // uncover the page of the ended tournament.
        game.Pass(TimeSpan.FromDays(2));
        game.Miss("Everything it holds").See("Ended");
    }

    [Fact]
    public void Coins_turn_cards_up_to_a_barrel()
    {
        // Enough for six cards at 100 coins each, with 30 left over: 630 - 600 = 30. The seventh
        // card is therefore out of reach and leads to the offer of coins.
        game.Earn(ArtifactsAndSummonDeck, 630);
        game.Tap("LiveEvents").See("King’s Cards").Settled().Tap("SceneryPanel").See("100 a card").Settled();
        game.Press(Key.Escape).Miss("100 a card").Settled().Tap("SceneryPanel").See("100 a card").Settled();
        for (var card = 1; card <= 6; card++) game.Tap("Touch").Settled();
        // The barrel has to be opened and its content collected before the page is back with its
        // count of cards.
        game.Tap("TapToOpen").Tap("CollectButton").See("6/12").Settled();
        Assert.Equal(30, Coins);
        game.Tap("Touch").See("Coins for cards").Settled().Tap("Go").See("500").Settled().Tap("20").Settled().Tap("Buy now");
        // The chosen pack adds 100 coins to the 30 that were left.
        game.Until(() => Coins == 130, "have the coins");
        game.Tap("CollectButton").See("500").Settled().Press(Key.Escape).Miss("500").Settled();
        // The sale and the offer beneath it are closed one after the other. The card that was too
        // expensive can now be turned, which takes 130 back to 30.
        game.See("Coins for cards").Press(Key.Escape).Miss("Coins for cards").Settled().Tap("Touch").Until(() => Coins == 30, "turn a card");
    }

    [Fact]
    public void When_all_cards_are_turned_no_coins_are_offered()
    {
        var deck = game.Running(ArtifactsAndSummonDeck);
        // Written straight into the saved data, as many cards as the deck has tiers, which spares
        // turning them one by one. It happens before the list opens, so the screens are built with
        // a finished deck.
        game.Player.data.GetDeckSaveData(deck.Id).cardsCollected = deck.PersonalTiers.Count;
        game.Tap("LiveEvents").See("King’s Cards").Settled();
        // With nothing left to buy, the coin bar must not react to clicks, and Go on the page must
        // lead to the ways of earning points instead of the sale.
        Assert.False(DeckCoins.IsInteractive);
        game.Tap("SceneryPanel").See("100 a card").Settled().Tap("Go").See("Summon dragons").Miss("Coins for cards");
    }

    [Fact]
    public void A_deck_that_is_cleared_away_takes_its_page_and_the_sale_of_its_coins_along()
    {
        game.Tap("LiveEvents").See("King’s Cards").Settled().Tap("SceneryPanel").See("100 a card").Settled();
        game.Tap("Touch").See("Coins for cards").Settled().Tap("Go").See("500").Settled().Tap("20").See("Buy now").Settled();
        // The jump goes far enough past the deck's end for the next deck to take its place. The
        // refresh then brings the new list while the page, the offer and the sale of the old deck
        // are still open.
        game.Pass(TimeSpan.FromDays(15));
        game.Open(() => game.Events.Refresh());
        // One message replaces the whole pile of screens, and OK leads to the list with the next
        // deck.
        game.See("“King’s Cards” is over").Miss("Buy now").Settled().Tap("OK").See("Cards of Fate").Miss("100 a card");
    }

    /// The previous deck has been deleted by then.
    [Fact]
    public void A_deck_that_is_only_announced_has_its_own_coins()
    {
        game.Pass(TimeSpan.FromDays(13));
        game.HearAll();
        game.Tap("LiveEvents").See("Cards of Fate");
        // The bar has to show the coin of the announced deck, although no deck is live whose coins
        // it could count.
        Assert.Contains("coin-blossom", $"{DeckCoins.currencyImage.Picture}");
    }

    [Fact]
    public void What_a_guild_reaches_together_is_for_each_who_helped()
    {
        // The points are the player's own, yet they count for the guild: the same 2,000 must later
        // appear in the list of members and as the player's share.
        game.Earn(TrainHeroesEvent, 2000);
        game.Pass(TimeSpan.FromDays(1));
        game.Tap("LiveEvents").See("Strong Together").Settled().Tap("SceneryPanel#2").See("Rules").Settled().Press(Key.Escape).Miss("Rules").Settled();
        game.Tap("SceneryPanel#3").See("Members").Settled().Miss("Toast").Tap("Ground#3").Until(() => game.Running(TrainHeroesEvent).Progress.GetGuildTierStatus(0, 1) == LiveEventTierStatus.Claimed, "get the guild's prize");
        game.Settled().Tap("Members").See("2,000").Tap("You").See("Your points: 2,000 / *");
    }

    /// Neither by a label nor by a button that was visible before the player left the guild.
    [Fact]
    public void Without_a_guild_no_booster_is_sold_for_an_event_of_guilds()
    {
        game.Pass(TimeSpan.FromDays(6));                          // an event with a booster
        game.Open(() => game.Host.Services.Get<PlayerGuildService>().Leave());
        game.Until(() => !game.Lord.HasGuild, "be free").HearAll();
        // The list says it without a full stop, and the message after the tap with one, so the
        // second See can't be satisfied by the label that was tapped.
        game.Tap("LiveEvents").See("Join a guild to take part").Settled().Tap("Touch@Join a guild to take part").See("Join a guild to take part.").Miss("Get booster").Settled();
        // Sent directly because the screens offer no way to the sale any more. The answer must be
        // a plain message with OK.
        game.Kingdom.Get<MapScreensManager>().Open(new ShowEventBoosterBuyDialogSignal(game.Running(UpgradeArtitactEventAndPeriodic)));
        game.See("OK").Miss("Buy now");
    }

    [Fact]
    public void A_rank_pays_by_letter_when_the_tournament_is_over()
    {
        game.Earn(DragonSummonTournament, 90);
        game.Tap("Tournaments").See("Dragon Dawn").Settled().Tap("SceneryPanel").See("Ranking").Settled();
        // Earned while the page is open, so the number there has to follow without reopening. The
        // expected text is taken from the event's scores, not from the sum of 90 and 10.
        game.Earn(DragonSummonTournament, 10);
        game.See($"Points: {game.Events.GetScores(game.Running(DragonSummonTournament)).Points}");
        game.Pass(TimeSpan.FromDays(2));
        // The ended tournament moves to the past ones in the list, while its prize arrives as a
        // letter in the inbox and disappears once claimed.
        game.See("Ended").Press(Key.Escape).Miss("Ranking").See("Past Tournaments").Settled().Press(Key.Escape);
        game.Tap("Inbox").See("“Dragon Dawn” is over").Settled().Tap("“Dragon Dawn” is over").See("You finished at rank *").Settled().Tap("Claim").Miss("You finished at rank *");
    }

    /// Also if the screen was open when the last event ended.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Both_medals_count_on_when_all_that_ran_is_over(bool seeTheEnd)
    {
        var left = game.Running(DragonSummonTournament).EndTime.localTimeFromTimestamp() - game.Host.Services.Get<ITimeProvider>().Now;
        // Stops 0.3 seconds before the end, so that the next second carries the open screen across
        // it. Otherwise the clock leaps five days at once and the end itself is not watched.
        if (seeTheEnd) game.Settled().Pass(left - TimeSpan.FromSeconds(.3));
        game.Settled().Pass(seeTheEnd ? TimeSpan.FromSeconds(1) : TimeSpan.FromDays(5));
        // Two visible medals with a running timer are expected, one for events and one for
        // tournaments.
        game.Settled().Until(() => game.Host.Scene.Root.GetAll<LiveEventsBubbleView>(includeInactive: false).Count(medal => medal.timerContainer.ActiveSelf) == 2, "see how long the next ones run");
    }

    [Fact]
    public void The_open_list_leads_on_to_an_event_of_the_other_kind()
    {
        game.Tap("LiveEvents").See("Sparks Fly").Settled();
        // The signal asks for a tournament while the list of events is open. Closing the
        // tournament's page must then uncover the list of tournaments, not the one from which the
        // player came.
        game.Kingdom.Get<MapScreensManager>().Open(new ShowLiveEventSignal(game.Running(DragonSummonTournament).Id));
        game.See("Ranking").Settled().Press(Key.Escape).Miss("Ranking").See("Dragon Dawn").Miss("Sparks Fly");
    }

    [Fact]
    public void Without_a_connection_a_tournament_waits_for_it()
    {
        // The local cloud lets the test switch the connection off and on.
        var cloud = (LocalCloud)started.Get<ICloud>();
        game.Tap("Tournaments").See("Dragon Dawn").Settled().Tap("SceneryPanel").See("RowBackground").Settled();
        cloud.Reachability = NetworkReachability.NotReachable;
        game.See("Try again").Miss("RowBackground");
        // The retry is tapped while there is still no connection. It keeps waiting, so the rows
        // must come without another tap once the connection is back.
        game.Tap("Try again").Miss("Try again");
        cloud.Reachability = NetworkReachability.ReachableViaLocalAreaNetwork;
        game.See("RowBackground").Miss("Try again").Settled().Press(Key.Escape).Miss("RowBackground").Settled();
        cloud.Reachability = NetworkReachability.NotReachable;
        // In the list, a lost connection adds the notice but leaves the known tournament visible.
        game.See("Try again").See("Dragon Dawn");
    }
}
