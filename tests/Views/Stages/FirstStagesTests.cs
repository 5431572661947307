/*
 * Plays the first stages in a whole game, from the agreement on the first page to the result of a
 * battle. Begin starts the computer and enters stage 1, Fight opens a stage from home, and
 * WinOnAuto lets the battle play itself until its result can be left. Around these, the tests
 * close, pause, break or shake the game and compare stars, heroes, gold and energy.
 */
using Engine.Input;
using Game.Battles;
using Game.Battles.States;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Completion;
using Game.Players;
using Game.Players.Energy;
using Game.Shell;
using Game.Shell.Navigation;
using Game.Stages;
using Infrastructure.Wiring;
using Tests.Infrastructure;
using Tests.Screens;
using Tests.Shell;
using Xunit;

namespace Tests.Stages;

/// Tests for the first battles of a new player, in the whole game from its start.
public sealed class FirstStagesTests : IDisposable
{
    /// <summary>
    /// The energy that a battle takes, and that comes back when the rules fail.
    /// </summary>
    const int Price = 5;
    readonly Computer computer = new();

    /// <summary>
    /// These members look their objects up at each reading, because a restart of the computer
    /// replaces them. A value that must outlast a restart or the end of a scene has to be kept in a
    /// local variable.
    /// </summary>
    PlayedGame Game => computer.Game;
    IPlayer Player => computer.Player!;
    BattleInfo Battle => computer.Get<IBattleOrchestrator>().currBattleInfo!;
    /// <summary>
    /// Null while no battle scene is loaded, which the tests use to tell that a battle was left.
    /// </summary>
    Container? Scene => computer.Get<ISceneNavigationService>().GetLoadedSceneContainer(IGameSceneManager.BATTLE_SCENE);
    IPlayerEnergyManager Energy => computer.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE);
    ImmutableStageProgress FirstStage => computer.Get<IGameProgressManager>().GetOrCreateStageProgress("CampaignStage-E01-S01", SagaDifficulty.Normal);

    public void Dispose() => computer.Dispose();

    [Fact]
    public void Everybody_goes_without_being_chosen_and_a_victory_brings_its_recruit_and_gold_once()
    {
        Begin();
        var gold = Player.gold;

        WinOnAuto();
        Assert.Equal((StageStars.ThreeStars, 1), (FirstStage.stageStars, FirstStage.AttemptsCount));
        // The player starts with one hero, and the first victory adds a recruit at level 1.
        Assert.Equal((2, 1), (Player.AllCharacters.Count, Player.AllCharacters[^1].Level));
        Assert.True(Player.gold > gold);

        Game.Tap("Again");
        WaitForBattle();
        WinOnAuto();
        // The second victory counts as a completion but brings no further recruit, so there are
        // still two heroes.
        Assert.Equal((2, 2), (FirstStage.CompletionCount, Player.AllCharacters.Count));

        Game.Tap("HomeButton");
        Fight(stage: 2);
        Assert.Equal(2, Battle.localPlayerStartingArmy.Count);
    }

    /// <summary>
    /// A game closed during the fight has no victory to keep. From the moment the result stands, it
    /// must count once, however far the celebration had come.
    /// </summary>
    [Theory]
    [InlineData("fighting", 0)]
    [InlineData("cheering", 1)]
    [InlineData("leaving", 1)]
    [InlineData("told", 1)]
    public void Closed_at_any_moment_the_game_keeps_what_was_won_once(string moment, int victories)
    {
        Begin();
        // All three are read after the battle has begun. The energy is therefore already paid, and
        // must be neither returned nor taken again by the restart. The state is fetched here
        // because the scene it comes from disappears later.
        var (energy, state, gold) = (Energy.EnergyRemaining, Scene!.Get<IBattleState>(), Player.gold);
        computer.Get<IBattlePreferencesProvider>().GetCurrentBattleConfig()!.isAutoBattleEnabled = true;
        Game.Fought(moment switch
        {
            "fighting" => () => state.Wave == 1,
            "cheering" => () => Battle.result == BattleInfoResult.Victory,
            "leaving" => () => Scene == null,
            _ => () => computer.Get<ICompletionUIController>().IsShowing,
        }, moment);

        computer.Close();
        computer.Start();
        computer.AwaitHome();

        // The starting hero plus one recruit for a victory: 1 hero after closing in the fight, 2
        // in the other cases.
        Assert.Equal((victories, 1 + victories, energy), (FirstStage.CompletionCount, Player.AllCharacters.Count, Energy.EnergyRemaining));
        Assert.True(Player.gold > gold, "Even a retreat brings something.");
    }

    [Fact]
    public void Minimised_the_game_saves_and_the_battle_stays_open()
    {
        Begin();
        // The new amount marks the save. Waiting for it on the disk proves that the pause wrote a
        // save, and not that an older one is there.
        Player.AddDiamonds(77);

        Game.Host.Application.Pause(true);
        Game.Until(() => computer.ReadSave()?.playerData.diamonds == Player.diamonds, "the save");
        Game.Host.Run(seconds: 1);
        Game.Host.Application.Pause(false);

        Assert.Equal(BattleStatus.InProgress, Battle.status);
    }

    [Fact]
    public void An_error_in_the_rules_ends_the_battle_gives_the_energy_back_and_offers_the_log()
    {
        using var reports = new Reports();
        var breaker = new Breaker();
        // The breaker has to be bound at the start, but it is still whole, so the first heroes can
        // enter the battle. It is broken only afterwards and throws when the next character comes
        // in.
        Begin(bindings: services => services.BindInstance<IStartingStatusSource>(breaker));
        var energy = Energy.EnergyRemaining;

        breaker.IsBroken = true;
        computer.Get<IBattlePreferencesProvider>().GetCurrentBattleConfig()!.isAutoBattleEnabled = true;
        Game.See("Save log", seconds: 600).SavePicture("BrokenBattle");
        // The energy was read after the battle was paid for, so the refund must raise it by the
        // full price.
        Assert.Equal((BattleInfoResult.BackendError, energy + Price), (Battle.result, Energy.EnergyRemaining));
        Assert.Contains(reports.Messages, message => message.Contains("out of order"));

        Game.Tap("Save log").See("The log is here*").Host.Run(seconds: .5);
        var log = System.Text.Encoding.UTF8.GetString(computer.Disk.Read(computer.Disk.Names.Single(name => name.EndsWith("battle-log.txt"))));
        // The (?s) lets the dot run across line ends, so the error must stand somewhere above the
        // start of wave 1 in the log.
        Assert.Matches("(?s)out of order.*Wave 1 started", log);

        // The same running game must be able to fight and win once the cause is gone, without a
        // restart.
        breaker.IsBroken = false;
        Game.Tap("Try again");
        WaitForBattle();
        WinOnAuto();
    }

    [Fact]
    public void Whatever_is_done_to_the_window_and_wherever_it_is_tapped_the_game_goes_on()
    {
        using var reports = new Reports();
        Begin();
        // The fixed seed repeats the same draws in each run.
        var (random, host) = (new Random(11), Game.Host);
        for (var i = 0; i < 600; i++)
        {
            var buttons = host.Scene.Root.GetAll<Button>(includeInactive: false).ToArray();
            // Of 60 draws, one each resizes, pauses or presses Escape, and 12 click a button. The
            // other 45 tap anywhere in the window, as do those 12 when no button is there.
            switch (random.Next(60))
            {
                case 0: host.Stage.Resize(float.Lerp(.45f, 2, random.NextSingle())); break;
                case 1: host.Application.Pause(!host.Application.IsPaused); break;
                case 2: host.Keyboard.Press(Key.Escape); break;
                case < 15 when buttons.Length > 0: Game.Click(buttons[random.Next(buttons.Length)]); break;
                default: host.Touches.Click(host.Stage.WindowBounds.Left + random.NextSingle() * host.Stage.WindowBounds.Width, random.NextSingle() * host.Stage.Height); break;
            }
            host.Run(seconds: random.Next(20) / 60.0);
            Game.Until(() => !computer.Get<ILoadingProgressOverlay>().IsDisplaying(), "the loading");

            // These tests only cover battles and their results.
            if (IsAtHome()) host.Run(seconds: 1);
            if (IsAtHome()) Fight(stage: 1);
        }

        Assert.Empty(host.Errors);
        Assert.Empty(reports.Messages);

        // An empty stack at home is not enough, because a battle may already be in progress before
        // its scene is loaded, or its result may still be on the way. Starting another then would
        // disturb it.
        bool IsAtHome() => computer.IsAtHome && Scene == null && Game.Stack.IsEmpty && !computer.Get<ICompletionUIController>().IsShowInProgress
            && computer.Get<IBattleOrchestrator>().currBattleInfo is not { status: BattleStatus.InProgress };
    }

    void Begin(Action<Container>? bindings = null)
    {
        computer.Start(bindings).Tap("I agree").Tap("New game");
        computer.GoHome();
        Fight(stage: 1);
    }

    /// <summary>
    /// The kingdom must be loaded, since the stage dialog is opened from its container. It returns
    /// only when the battle can be seen.
    /// </summary>
    void Fight(int stage)
    {
        var kingdom = computer.Get<ISceneNavigationService>().GetLoadedSceneContainer(IGameSceneManager.EMPIRE_SCENE)!;
        var data = computer.Get<IEpisodeMapLookupService>().GetStageInEpisode(stage, 1, EpisodeType.Story)!.stageObject!;
        Game.Open(() => kingdom.Get<BattleStageInfoUIController>().Open(new(kingdom.Get<CampaignBattleStageInfoViewModel.Factory>().Create(data))));
        Game.See($"Stage 1-{stage}").Host.Run(seconds: .5);
        Game.Click(Game.Shown<BattleStageInfoDialogView>()!.startButton);
        WaitForBattle();
    }

    /// <summary>
    /// Needs a running battle and ends at the result page with "Again" on it, so a caller can tap
    /// that or go home.
    /// </summary>
    void WinOnAuto()
    {
        computer.Get<IBattlePreferencesProvider>().GetCurrentBattleConfig()!.isAutoBattleEnabled = true;
        Game.Fought(() => Game.Host.StageInspector.Sees("Again") || Game.Host.StageInspector.Sees("Collect"), "the result").Host.Run(seconds: 3);
        if (Game.Settled().Host.StageInspector.Sees("Collect")) Game.Tap("Collect").See("Again").Host.Run(seconds: 3);      // the dialog about a new level comes first
        Assert.Equal(BattleInfoResult.Victory, Battle.result);
    }

    /// <summary>
    /// The scene is loaded before its overlay has gone, so both are awaited.
    /// </summary>
    void WaitForBattle() => Game.Until(() => Scene != null && !computer.Get<ILoadingProgressOverlay>().IsDisplaying(), "the battle", seconds: 120);
}
