/*
 * Runs battles in the whole game without a window and checks what surrounds the fighting: payment,
 * results, dialogs, saves, loading and the screens below. Typically a test orders a battle, starts
 * it through ShownBattle, runs the simulated time up to a condition and then looks at the order,
 * the player or the screen. Results are collected from BattleCompletedSignal, so a second result
 * for one battle would show up in the list. Disposing a ShownBattle disposes its StartedGame too,
 * which is why a test with several battles in one game holds the game in its using instead.
 */
using Game.Art;
using Game.Battles;
using Game.Battles.Flow;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Characters;
using Game.Completion;
using Game.PartySelection;
using Game.Saves;
using Game.Shell;
using Game.Shell.Loading;
using Game.Shop;
using Game.Stages;
using Game.Widgets.Stories;
using Infrastructure.Clocks;
using Infrastructure.Device;
using Infrastructure.Signals;
using Tests.Heroes;
using Tests.Screens;
using Xunit;

namespace Tests.Battles;

[TestsScene(IGameSceneManager.BATTLE_SCENE)]
public class ShownBattleTests
{
    [Fact]
    public void A_stage_is_paid_for_fought_in_its_scene_and_left()
    {
        using var game = new StartedGame();
        var order = game.Order("1-2", ["aldric", "pip"], auto: true, level: 8);
        // Taken before the battle starts, as starting is what costs energy.
        var (energy, results) = (game.Energy, new List<BattleInfoResult>());
        game.Get<IProjectContextSignalBus>().Subscribe<BattleCompletedSignal>(signal => results.Add(signal.result));

        var battle = new ShownBattle(game, _ => order);
        battle.RunToEnd();

        Assert.Equal([BattleInfoResult.Victory], results);
        Assert.Equal(energy - 5, game.Energy);
        // The army fights as copies: none of its characters is one of the player's own.
        Assert.DoesNotContain(order.localPlayerStartingArmy, game.Player.AllCharacters.Contains);
    }

    /// At each of these moments, a hero walks, attacks or is hit.
    [Fact]
    public void A_retreat_at_any_moment_is_the_only_result_and_leaves_nothing_behind()
    {
        using var game = new StartedGame();
        var order = game.Order("1-7", ["aldric", "pip", "lioba"], auto: true);
        var results = new List<BattleInfoResult>();
        game.Get<IProjectContextSignalBus>().Subscribe<BattleCompletedSignal>(signal => results.Add(signal.result));

        // The retreats come after 0 to 9.59 seconds, in steps of 1.37.
        for (var moment = 0; moment < 8; moment++)
        {
            // An order carries its status and result, so a battle needs a fresh copy.
            var battle = new ShownBattle(game, _ => game.Get<IBattleInfoCreator>().CreateFreshCopy(order));
            game.Game.Host.Run(seconds: moment * 1.37);
            // With time stopped, the retreat still has to get through and has to set the scale
            // back to 1.
            game.Get<ITimeScaler>().Set(0);
            battle.Services.Get<BattleEngine>().Retreat();
            battle.RunToEnd();
            // Leaves time for a late result or a leftover actor to turn up.
            game.Game.Host.Run(seconds: 2);
            game.Game.Stack.CloseAllScreens();
            Assert.Empty(game.Game.Host.Scene.Root.GetAll<Actor>(includeInactive: false));
            Assert.Equal(1, game.Get<ITimeScaler>().Current());
        }
        Assert.Equal(Enumerable.Repeat(BattleInfoResult.Retreat, 8), results);
        Assert.Empty(game.Game.Host.Errors);
    }

    [Fact]
    public void A_battle_without_a_map_ends_as_an_error_and_the_screen_is_free_again()
    {
        using var game = new StartedGame();
        var order = game.Order();
        order.StageData = new CampaignStageData { StageID = order.StageData!.StageID, battleMapTemplateRef = "nowhere" };
        var energy = game.Energy;

        // The start itself succeeds. The missing map shows later, in the result of the order.
        Assert.True(game.Get<IBattleStarter>().StartBattle(order));
        game.RunUntil(() => order.status == BattleStatus.Completed);
        // The energy is back at its old value, and the touches are unlocked.
        Assert.Equal((BattleInfoResult.BackendError, energy, false, false), (order.result, game.Energy, game.IsInBattle, game.Game.Host.Touches.IsLocked));
    }

    [Fact]
    public void Pictures_that_fail_or_never_come_hold_a_battle_up_for_ten_seconds_at_most()
    {
        using var battle = new ShownBattle();
        var (host, overlay) = (battle.Game.Host, battle.Services.Get<ILoadingProgressOverlay>());
        // The first task stays open for good and the second has failed already, so the time limit
        // alone can end the loading.
        IReadOnlyList<IBattlePreloader> preloads = [new Preloading(new TaskCompletionSource().Task), new Preloading(Task.FromException(new IOException()))];
        host.Scene.Pictures.WaitsForSprites = false;
        // The battle has finished loading by now, so the overlay is put up again by hand.
        overlay.StartLoading();

        host.Scene.Loop.Begin(() => battle.Services.Create<BattleDataPreloader>(preloads).PreloadData(battle.Info, default));
        // 9 seconds are within the limit, 9 + 2 = 11 are beyond it.
        host.Run(seconds: 9);
        Assert.True(overlay.IsDisplaying());
        host.Run(seconds: 2);
        Assert.False(overlay.IsDisplaying());
    }

    [Fact]
    public void A_wave_waits_for_its_story()
    {
        var game = new StartedGame();
        var order = game.Order(auto: true);
        order.ShouldShowDialogs = true;
        order.StageData = new CampaignStageData
        {
            battleMapTemplateRef = order.BattleMap!,
            DialogsPerWave = [new() { startDialog = [new() { characterId = RealContent.IdOf("pip"), characterSaying = "Who goes there?" }] }],
        };
        // Disposes the game as well.
        using var battle = new ShownBattle(game, _ => order);
        battle.RunUntil(() => battle.Services.Get<CharacterStoryDialogViewModel>().ShouldDisplay);
        // The auto-battle would have decided something in 8 seconds if the wave hadn't waited.
        game.Game.Host.Run(seconds: 8);
        game.Game.SavePicture("Battle-Story");
        Assert.Empty(battle.Battle.Decisions);

        game.Game.Click(360, 1500);
        battle.RunUntil(() => battle.Battle.Decisions.Count > 0, seconds: 3);
    }

    /// Aldric speaks in the first dialog, and Pip asks Lioba for her ability in the second one.
    [Theory]
    [InlineData("1-2", true, "aldric", "pip")]
    [InlineData("1-2", false, "aldric", "pip", "ashara")]
    [InlineData("1-4", true, "aldric", "pip", "lioba")]
    [InlineData("1-4", false, "aldric", "pip")]
    public void What_is_said_before_a_battle_is_true_of_who_has_come_along(string stage, bool speaks, params string[] heroes)
    {
        using var game = new StartedGame();
        var order = game.Order(stage, heroes, auto: true);
        order.ShouldShowDialogs = true;
        using var battle = new ShownBattle(game, _ => order);
        var story = battle.Services.Get<CharacterStoryDialogViewModel>();
        // A battle in silence is recognized by its first decision, which the auto-battle makes
        // without a click.
        battle.RunUntil(() => story.ShouldDisplay || battle.Battle.Decisions.Count > 0);
        Assert.Equal(speaks, story.ShouldDisplay);
    }

    /// The game can be closed or killed during the dialog.
    [Theory]
    [InlineData("1-1", "pip", false)]
    [InlineData("1-4", "robin", true)]
    public void Who_joins_says_so_behind_the_last_wave_to_somebody_who_has_won_already(string stage, string friend, bool hasLesson)
    {
        using var game = new StartedGame();
        var (order, results) = (game.Order(stage, ["aldric", "ashara"], auto: true, level: 12, hasLesson: hasLesson), new List<BattleInfoResult>());
        order.ShouldShowDialogs = true;
        game.Get<IProjectContextSignalBus>().Subscribe<BattleCompletedSignal>(signal => results.Add(signal.result));
        var battle = new ShownBattle(game, _ => order);
        var (story, newcomer) = (battle.Services.Get<CharacterStoryDialogViewModel>(), RealContent.IdOf(friend));
        // The condition also plays: it clicks away the dialogs before the result and stops at the
        // first one after the victory.
        battle.RunUntil(() =>
        {
            if (order.result == BattleInfoResult.NotSet && story.ShouldDisplay) story.OnContinueClicked();      // the dialog before the battle
            return order.result == BattleInfoResult.Victory && story.ShouldDisplay;
        });

        // Loaded while the newcomer's dialog is still open, so closing the game now would lose
        // neither the stage nor the hero.
        Assert.True(game.Get<IDataFileLoader>().Load(out var save));
        Assert.True(save.playerData.GetSagaProgressData(SagaDifficulty.Normal).DidCompleteStage(order.StageData!.StageID));
        Assert.Contains(save.playerData.characters, hero => hero.baseId == newcomer);

        battle.Game.Settled().SavePicture("Battle-Joining");
        // Wave counts from 0, so 1 is the second wave.
        Assert.Equal((newcomer, 1, 0), (story.CurrentState!.characterId, battle.Battle.BattleState.Wave, game.Game.Stack.ScreenCount));
        battle.RunUntil(() =>
        {
            if (story.ShouldDisplay) story.OnContinueClicked();
            return game.Game.Shown<CompletionScreenViewContainer>() is not null;
        });
        Assert.Equal([BattleInfoResult.Victory], results);
        // Exactly one: the end of the dialog must not add the hero a second time.
        Assert.Single(game.Player.AllCharacters, hero => hero.BaseId == newcomer);
    }

    [Fact]
    public void Who_closes_the_window_in_the_middle_of_a_battle_is_asked_and_has_paid_for_it()
    {
        using var game = new StartedGame();
        var (order, energy, application) = (game.Order(), game.Energy, game.Get<Application>());
        _ = new ShownBattle(game, _ => order);
        application.AskToQuit();
        game.Game.Settled().SavePicture("Battle-Unfinished");
        Assert.False(application.IsQuitting);

        game.Game.Tap("Quit");
        Assert.True(application.IsQuitting);
        // After it, the unfinished battle has to count as a retreat that has been paid for.
        game.Get<IBattleOrchestrator>().ForcePlayerRunIfNeeded();
        Assert.Equal((BattleInfoResult.Retreat, energy - order.Payment!.Energy), (order.result, game.Energy));
    }

    /// A raid costs nothing, but is lost if the battle is aborted.
    [Fact]
    public void A_free_battle_asks_too_and_who_has_not_seen_the_question_has_not_answered_it()
    {
        using var game = new StartedGame();
        var (order, application) = (game.Order(), game.Get<Application>());
        _ = new ShownBattle(game, _ => order);
        // Makes the running battle a free one.
        order.Payment = null;
        application.Pause(true);
        // While the game is paused the question can't be seen, so neither request counts as an
        // answer.
        for (var time = 0; time < 2; time++) application.AskToQuit();
        Assert.False(application.IsQuitting);

        application.Pause(false);
        game.Game.See("Leave this battle?");
        // With the question on the screen, asking again is taken as a yes.
        application.AskToQuit();
        Assert.True(application.IsQuitting);
    }

    [Fact]
    public void The_screens_below_sleep_and_come_back_as_they_were()
    {
        using var game = new StartedGame();
        // A screen closed before the battle, which must not come back with the others.
        game.Game.Open(() => game.Game.Kingdom.Get<ShopScreenUIController>().Show(new()));
        game.Game.Stack.CloseAllScreens();
        game.OpenPartySelection();

        var battle = new ShownBattle(game, _ => game.Order());
        Assert.Null(game.Game.Shown<PartySelectionView>());
        battle.Services.Get<BattleEngine>().Retreat();
        battle.RunToEnd();

        Assert.Same(game.Game.Stack.TopScreen, game.Game.Shown<PartySelectionView>());
        Assert.Equal(1, game.Game.Stack.ScreenCount);
        Assert.Null(game.Game.Shown<ShopScreenView>());
    }

    /// Escape would close the screen below the result, and a click on an invisible button could start another battle.
    [Fact]
    public void No_key_and_no_click_does_anything_in_the_dark_between_a_battle_and_its_result()
    {
        using var game = new StartedGame();
        var battle = new ShownBattle(game, _ => game.Order());
        battle.Services.Get<BattleEngine>().Retreat();
        battle.RunUntil(() => !game.IsInBattle);
        // The battle is over but the result isn't open yet: the lock covers this gap.
        Assert.True(game.Game.Host.Touches.IsLocked);
        battle.RunUntil(() => !game.Game.Host.Touches.IsLocked);
        // Once touches are free again, no fade may still lie over the screen.
        Assert.DoesNotContain(game.Game.Host.Scene.Root.GetAll<LoadingFadeOverlay>(includeInactive: false), loadingFadeOverlay => loadingFadeOverlay.canvas.Visible);
    }

    sealed class Preloading(Task work) : IBattlePreloader
    {
        /// <summary>
        /// Hands out the given task, so the test decides if and how it ends.
        /// </summary>
        public Task Preload(IReadOnlyList<ICharacter> characters, CancellationToken token) => work;
    }
}
