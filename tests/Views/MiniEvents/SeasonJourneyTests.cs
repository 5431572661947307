/*
 * Plays the mini event of a season from the player's side: its boss, its egg's summon page and its
 * quests. The base class has already opened the kingdom a week back in time, so a test can tap
 * from home at once. Tests about the end of the season open a screen, let eight days pass and
 * check what is closed or taken off the list. The boss test also follows one battle through to its
 * ticket, its next level and the screens that wait at home.
 */
using Engine.Input;
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Dungeons;
using Game.GetMore;
using Game.MiniEvents;
using Game.News;
using Game.Players;
using Game.Rewards.Items;
using Game.Shell;
using Game.Shell.Navigation;
using Game.Stages;
using Game.Stickers;
using Game.Summons;
using Game.Summons.List;
using Tests.Heroes;
using Xunit;

namespace Tests.MiniEvents;

public sealed class SeasonJourneyTests : SeasonJourney
{
    const double BattleSeconds = 300;

    /// The season's other bosses don't appear this year, but their eggs can still be hatched.
    [Theory, InlineData(SummonCurrency.DRAGON_EASTER), InlineData(SummonCurrency.DRAGON_MAY)]
    public void The_boss_has_all_eggs_of_his_season(SummonCurrency egg)
    {
        var viewModel = game.Kingdom.Get<GetMoreViewModelFactory>().Find(new(GetMoreType.DragonEggs, isInsufficientFunds: true, egg))!;
        Assert.Contains(GetMoreSourceType.MiniEventSeasonalBoss, game.Kingdom.Get<GetMoreOptionsProvider>().FindRows(viewModel).Select(row => row.Type));
    }

    [Fact]
    public void The_boss_waits_among_the_ways_to_play_and_is_beaten_level_by_level()
    {
        // With auto battle on, the fight needs no input and the test just waits for its report.
        started.Get<IBattlePreferencesProvider>().GetForConfigId(PlayerPartyKeyProvider.ROVUVODE_PARTY_KEY)!.isAutoBattleEnabled = true;
        var tickets = Tickets;
        // The boss's entry is further down the list, so the wheel is turned over the middle of the
        // screen before it is tapped.
        game.Tap("Battle").See("Campaign").Settled().Host.Touches.Turn(360, 900, 2000);
        game.Settled().Tap("The great egg hunt: boss").See("Level 1").Settled();
        game.Tap("Battle").Until(() => game.Stack.TopScreen is BattleStageInfoDialogView, "the dialog").Settled();
        game.Tap("Battle").See("Choose your party").Tap("AllHeroesCell#1").Tap("AllHeroesCell#2").Tap("AllHeroesCell#3").Settled().Tap("Battle");
        // The pack is added while the battle scene is loaded, so its reveal has to wait until the
        // player is home again. The loop at the end checks that it does come.
        game.Until(() => started.Get<ISceneNavigationService>().IsSceneLoaded(IGameSceneManager.BATTLE_SCENE), "the battle").Do(() => Albums.TryAddPendingPacks(Album.AlbumId, ObjectRarity.Common, 1));
        game.See("Battle report", BattleSeconds).Settled();
        // One victory moves the boss from level 0 to 1 and costs one ticket: who came with 5
        // leaves with 4.
        Assert.Equal((1, tickets - 1), (started.Get<IRovuvodeProgressManager>().GetRovuvodeLevel(RovuvodeType.EasterSeasonBoss, SagaDifficulty.Normal), Tickets));
        // Next opens the dialog of level 2 by itself. From there one Escape leads to the boss's
        // levels, one to the ways to play and one home.
        game.Tap("Next").Until(() => game.Stack.TopScreen is BattleStageInfoDialogView, "the next dialog").Settled().Press(Key.Escape);
        game.Until(() => game.Stack.TopScreen is MiniEventScreenView, "his levels").See("Level 2").Settled().Press(Key.Escape).See("Guild Bosses").Settled().Press(Key.Escape);
        // The condition does the waiting: it returns once a reveal or a news dialog is on top, and
        // the reveal ends the loop. A news dialog is closed and waited away in the body, so that
        // the next check can't meet the same one again.
        for (; game.Until(() => game.Stack.TopScreen is StickerPackReveal or NewsAnnouncementDialogView, "what came during the battle").Stack.TopScreen is not StickerPackReveal;)
            game.Settled().Press(Key.Escape).Until(() => game.Stack.TopScreen is not NewsAnnouncementDialogView, "home");                    // news can open first
    }

    /// Even if the player has claimed the main reward and has the boss's screen open.
    [Fact]
    public void With_the_season_go_its_page_and_its_boss()
    {
        var one = started.Get<IMiniEventsManager>().ActiveEventsViewModels.First(one => one.SeasonalBossType != null);
        game.Tap("Battle").See("Campaign").Settled().Host.Touches.Turn(360, 900, 2000);
        // Set while the boss's screen is open, so that a claimed main reward is part of the state
        // in which the season ends.
        game.Settled().Tap("The great egg hunt: boss").See("Level 1").Do(() => one.DidClaimCompleteAllMissions = true);
        // Makes sure the event is still running here; otherwise the notice below could have come
        // for another reason than the passing days.
        Assert.False(one.WasFinalized);
        game.Settled().Tap("Battle").Until(() => game.Stack.TopScreen is BattleStageInfoDialogView, "the dialog").Settled();
        // The base class went back seven days, so eight days forward lands one day after the start
        // clock, past the season's end.
        game.Pass(TimeSpan.FromDays(8));
        game.See("“The great egg hunt” is over").Settled().Tap("OK");
        game.Until(() => game.Shown<MiniEventScreenView>() is null, "the ways to play").See("Guild Bosses").Miss("The great egg hunt: boss");
    }

    [Fact]
    public void With_the_season_goes_the_page_of_its_egg()
    {
        // The summon page stays open while the season ends, so the notice has to reach it there
        // and OK has to lead back to the nest.
        game.Tap("DragonsNest").Tap("Summon103").See("Summon x10").Settled().Pass(TimeSpan.FromDays(8));
        game.See("This summon is over*").Settled().Tap("OK").Until(() => game.Stack.TopScreen is SummonListView, "the nest").Settled().Miss("Summon103");
    }

    [Fact]
    public void The_boss_leaves_the_open_list_too()
    {
        game.Tap("Battle").See("Campaign").Settled().Host.Touches.Turn(360, 900, 2000);
        game.Settled().See("The great egg hunt: boss").Pass(TimeSpan.FromDays(8));
        // No dialog is expected here, as just the list is open. Seeing the guild bosses shows that
        // the list itself has stayed and lost a single entry.
        game.Miss("The great egg hunt: boss").See("Guild Bosses");
    }

    [Fact]
    public void Who_lacks_stickers_is_led_to_the_seasons_quests()
    {
        // Goes round in a circle: from the event's quests to the album, from there to the ways to
        // get stickers, and by Go back to the same quests.
        game.Tap(Medal).See("All event quests").Settled().Tap("Album");
        game.Settled().Tap("Get more").See("The great egg hunt: quests").Settled();
        game.Tap("Go").See("All event quests");
    }

    int Tickets => started.Player.itemAmount(PurchaseableItemTypes.SeasonalBossBattleCurrency, ConsumableItemSystem.ITEM_ID_SEASONAL_BOSS_CURRENCY);
}
