/*
 * Plays a series of three campaign battles and the ways in which it can end or be held up. The
 * constructor does the common part: it opens the stage, picks two heroes, sets the amount to three
 * and waits for the first result. Each test therefore begins in the countdown between the first
 * and the second battle. From there it stops the series, breaks a battle, covers the result, uses
 * up the energy or leaves, and checks the summary or the next battle. Dispose fails a test whose
 * host has collected errors.
 */
using Engine.Input;
using Game.Battles;
using Game.Battles.States;
using Game.Campaign;
using Game.Completion;
using Game.Completion.Results;
using Game.Heroes.Card;
using Game.MultiBattles;
using Game.Players.Energy;
using Game.Rewards;
using Game.Shell;
using Game.Stages;
using Infrastructure.Signals;
using Tests.Campaign;
using Tests.Heroes;
using Tests.Infrastructure;
using Tests.Players;
using Tests.Screens;
using Tests.Stages;
using Xunit;

namespace Tests.MultiBattles;

public sealed class SeriesJourneyTests : IDisposable
{
    const double BattleSeconds = 300;

    readonly Breaker breaker = new();
    readonly StartedGame started;
    readonly PlayedGame game;

    public SeriesJourneyTests()
    {
        // The breaker is bound when the game is built, but it stays harmless until a test sets
        // IsBroken.
        started = new(disk: GrownPlayer.Disk(7), bindings: services => services.BindInstance<IStartingStatusSource>(breaker));
        game = started.Game;
        game.Host.Run(() => Task.FromResult(started.Player));
        Sample.OpenKingdom(game);
        game.OpenCampaign(new(CampaignSceneState.ScreenToShow.StagePopup, "CampaignStage-E01-S01", 1, SagaDifficulty.Normal));
        game.Until(() => game.Stack.TopScreen is BattleStageInfoDialogView, "the dialog").Tap("Battle");
        game.Tap("AllHeroesCell#1").Tap("AllHeroesCell#2").Tap("Multi Battle").See("How many battles?").Host.Run(seconds: .3);
        game.Tap("1x").See("Use 2x").Press(Key.Escape).Host.Run(seconds: .3);      // closes only the boosters
        while (game.Shown<MultiBattleSettingsView>()!.amountSlider.Value > 3) game.Shown<MultiBattleSettingsView>()!.lessButton.Click();
        // Waits for the battle's own counter first and then, for up to BattleSeconds, for the one
        // on the result screen.
        game.Tap("Battle ×3").See("Battle: 1/3").See("Battles: 1/3", BattleSeconds);
    }

    public void Dispose()
    {
        Assert.Empty(game.Host.Errors);
        started.Dispose();
    }

    [Fact]
    public void Stopped_in_its_second_battle_a_series_shows_its_sum_and_the_way_leads_on()
    {
        started.Get<IBattlePreferencesProvider>().GetForConfigId("cmpgn")!.isAutoBattleEnabled = true;
        game.SavePicture("SeriesCountdown");
        game.See("Battle: 2/3").Until(() => !started.Get<ILoadingProgressOverlay>().IsDisplaying(), "the battle").SavePicture("SeriesBattle");
        game.Tap("Battle: 2/3").See("Back").Host.Run(seconds: .3);
        // Stop doesn't cut off the running battle: it is fought to its end and counted, hence 2/2
        // and not 1/1 or 2/3.
        game.Tap("Stop").See("Victories", BattleSeconds).See("2/2").Host.Run(seconds: .3);
        // Once the summary is on the screen, it must no longer be kept in the player's data to be
        // shown later.
        Assert.Null(started.Player.data.pendingMultiBattleSummaryData);
        Assert.False(game.Shown<CompletionScreenView>()!.ShouldCelebrate);

        game.Tap("Done").Tap("Next").Until(() => game.Stack.TopScreen is BattleStageInfoDialogView, "the next dialog");
        game.Press(Key.Escape).See("Stage12");
    }

    [Fact]
    public void A_battle_that_breaks_ends_the_series_with_the_sum_of_those_before()
    {
        using var reports = new Reports();
        game.See("Battle: 2/3").Until(() => !started.Get<ILoadingProgressOverlay>().IsDisplaying(), "the battle");
        // Set only when the second battle is running, so the first victory is already counted and
        // this battle is the one that fails.
        breaker.IsBroken = true;
        // The broken battle counts neither as fought nor as won: the sum stays at 1/1.
        game.See("Victories", BattleSeconds).See("1/1").Settled().Tap("Done").See("Save log");
        Assert.False(started.Get<IMultiBattleManager>().IsMultiBattleRunning);
    }

    [Fact]
    public void The_countdown_waits_for_who_looks_at_a_hero_meanwhile()
    {
        game.Shown<CompletionScreenView>()!.heroContainer.characterViews[0].heroButton.Click();
        game.Until(() => game.Stack.TopScreen is HeroCardView, "the card").Host.Run(seconds: 8);
        // After eight seconds the card must still be on top, or IsType fails: the series hasn't
        // moved on behind it. Closing it lets the countdown lead to the second battle.
        game.Stack.CloseScreen(Assert.IsType<HeroCardView>(game.Stack.TopScreen));
        game.See("Battle: 2/3");
    }

    [Fact]
    public void The_series_goes_on_after_a_gift_that_covers_its_result()
    {
        // A reward screen that has nothing to do with the series is laid over its result.
        // Collecting must lead back to the countdown and not end it.
        var gift = CompletionScreenPayloadCreator.StaticCreatePayloadForRewards([new PlayerReward(RewardType.gold, 100)]);
        game.Do(() => started.Get<IProjectContextSignalBus>().Fire(new ShowCompletionScreenSignal(gift)));
        game.Tap("Collect").See("Battle: 2/3");
    }

    [Fact]
    public void A_letter_tells_what_a_series_has_brought_that_runs_out_of_energy()
    {
        // Uses up what energy is left during the countdown, so the second battle can't be paid
        // for.
        game.Do(() => started.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE).UseEnergy(started.Energy, ""));
        game.Until(() => !started.Get<IMultiBattleManager>().IsMultiBattleRunning, "the end of the series").Host.Run(seconds: 1);
        // In this case the summary screen must not appear. The outcome is told in exactly one
        // letter, which Single also checks.
        game.Miss("Victories");
        Assert.Contains("1 battle fought, 1 won", started.Player.data.msgCache.Single(message => message.displayText == "Run cut short").infoPath);
    }

    [Fact]
    public void Who_leaves_during_the_countdown_ends_the_series()
    {
        // Closing the result ends the series, but what has been won so far is still summed up.
        game.Tap("CloseButton").See("Victories").See("1/1");
        Assert.False(started.Get<IMultiBattleManager>().IsMultiBattleRunning);
    }
}
