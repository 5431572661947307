/*
 * Plays the game from battle to battle over the bridge scene, and checks what the player wins,
 * pays and keeps. Start opens a game on the fake disk and waits for its first battle; FightOnAuto
 * fights it to the dialog with the result; Choose presses a button there and waits for the next
 * battle. The disk outlives the game, so a test can end one game and call Start again to see what
 * was saved. Energy for a battle is gone once Start returns, which the expected values count on.
 */
using Engine;
using Engine.Input;
using Game.Battles;
using Game.Battles.Flow;
using Game.Battles.Starts;
using Game.Battles.States;
using Game.Bridge;
using Game.Campaign;
using Game.Characters;
using Game.Characters.Statuses;
using Game.Players.Energy;
using Game.Rewards;
using Game.Screens.Dialogs;
using Game.Screens.Tooltips;
using Game.Shell;
using Game.Shell.Navigation;
using Game.StaticData;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using Tests.Infrastructure;
using Tests.Players;
using Tests.Saves;
using Tests.Screens;
using Xunit;

namespace Tests.Bridge;

[TestsScene(BridgeScene.Name)]
public sealed class BridgeTests : IDisposable
{
    readonly FakeDisk disk = new();
    StartedGame game = null!;

    BattleInfo Battle => game.Get<IBattleOrchestrator>().currBattleInfo!;
    Container Scene => game.Get<ISceneNavigationService>().GetLoadedSceneContainer(IGameSceneManager.BATTLE_SCENE)!;
    SagaProgressData Saga => game.Player.data.GetSagaProgressData(SagaDifficulty.Normal);

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_victory_brings_stars_gold_and_a_hero_and_the_next_stage_follows()
    {
        Start();
        var gold = game.Player.gold;
        var dialog = FightOnAuto();
        game.Game.Host.Run(seconds: 1.5);
        game.Game.SavePicture("Bridge-Victory");
        Assert.Equal(StageStars.ThreeStars, Saga.GetStageProgress("CampaignStage-E01-S01").stageStars);
        Assert.True(game.Player.gold > gold);

        // After a victory, the reject button repeats the stage and the accept button goes on to
        // the next.
        Choose(dialog.RejectButton);
        Assert.Equal(("1-1", 2), (Battle.StageData!.AnalyticsTitle, Battle.localPlayerStartingArmy.Count));
        Choose(FightOnAuto().AcceptButton);
        // The second victory on 1-1 brings no second hero and no further stars.
        Assert.Equal(("1-2", 2), (Battle.StageData!.AnalyticsTitle, game.Player.AllCharacters.Count));
        Assert.Equal(3, Assert.Single(game.Player.data.starsCollectionDataList).starsCollected);
    }

    [Fact]
    public void A_dragon_joins_four_heroes_and_watches_their_battles_also_after_a_new_start()
    {
        Start();
        var company = game.Get<ISceneNavigationService>().GetLoadedSceneContainer(BridgeScene.Name)!.Get<Company>();
        foreach (var hero in (int[])[66, 101, 102]) company.Recruit(hero);
        Choose(FightOnAuto().RejectButton);
        Assert.Null(Battle.FriendlyDragon);                       // the stage's own recruit came first

        FightOnAuto();
        game.Game.Host.Run(seconds: 1.5);
        game.Game.SavePicture("Bridge-Dragon");
        Assert.Empty(game.Game.Host.Errors);
        // The order matters: the end saves, the disk finishes writing, and then a new game reads
        // it.
        game.Game.Host.Application.End();
        game.LetDiskFinish();
        game.Dispose();
        Start();
        Assert.Equal(("ember", 5), (Battle.FriendlyDragon?.CharClass, Battle.localPlayerStartingArmy.Count));
        FightOnAuto();
        // Watching the battle is enough to gain experience, be it a new level or a part of one.
        Assert.True(Assert.Single(game.Player.AllDragons) is { Level: > 1 } or { ExperienceTowardsNextLevel: > 0 });
    }

    [Fact]
    public void In_the_lowest_window_the_result_can_be_answered_and_a_reward_explains_itself()
    {
        using var language = Texts.Replace(GameLanguages.Russian);
        Start();
        game.Game.Host.Stage.Resize(.75f);
        var dialog = FightOnAuto();
        game.Game.Host.Run(seconds: 1.5);
        game.Game.Click(dialog.Object.GetAll<RewardCell>(includeInactive: false).First());
        game.RunUntil(() => game.Get<InfoTooltipUIController>().IsShowing, seconds: 5);
        game.Game.SavePicture("Bridge-Wide");

        game.Game.Click(10, 10);
        Choose(dialog.AcceptButton);
    }

    [Fact]
    public void Who_gives_up_can_train_on_the_stage_before()
    {
        Start();
        Choose(FightOnAuto().AcceptButton);
        game.Game.Host.Run(seconds: 5);
        Scene.Get<BattleEngine>().Retreat();
        var dialog = Dialog();
        game.Game.SavePicture("Bridge-Retreat");
        // Back mustn't close the dialog: its button is pressed right after.
        game.Game.Back();
        // After a defeat, the reject button leads to the stage before.
        Choose(dialog.RejectButton);
        Assert.Equal("1-1", Battle.StageData!.AnalyticsTitle);
        Assert.False(Saga.DidCompleteStage("CampaignStage-E01-S02"));
    }

    [Theory]
    [InlineData("fighting", "1-1")]
    [InlineData("cheering", "1-2")]
    [InlineData("leaving", "1-2")]
    [InlineData("told", "1-2")]
    public void Closed_at_any_moment_the_game_keeps_what_was_won_once(string moment, string next)
    {
        Start();
        // Taken when the first battle has been paid for. The second start costs 5 more, and the
        // first 5 don't come back, so energy - 5 is right in the four cases.
        var (energy, state) = (game.Energy, Scene.Get<IBattleState>());
        game.Get<IBattlePreferencesProvider>().GetCurrentBattleConfig()!.isAutoBattleEnabled = true;
        // Fighting stops in the second wave, before the victory, so nothing is won and 1-1 comes
        // again. The other moments lie behind the victory: it counts once, and 1-2 follows.
        game.RunUntil(moment switch
        {
            "fighting" => () => state.Wave == 1,
            "cheering" => () => Battle.result == BattleInfoResult.Victory,
            "leaving" => () => !game.IsInBattle,
            _ => () => game.Game.Shown<CharacterAlertDialog>() != null,
        });
        game.Game.Host.Application.End();
        game.LetDiskFinish();
        game.Dispose();

        Start();
        Assert.Equal(next, Battle.StageData!.AnalyticsTitle);
        Assert.Equal(next == "1-1" ? 0 : 1, Saga.GetStageProgress("CampaignStage-E01-S01").CompletionCount);
        Assert.Equal(energy - 5, game.Energy);
    }

    [Fact]
    public void Minimised_the_game_saves_and_the_battle_stays_open()
    {
        Start();
        game.Player.AddDiamonds(77);
        game.Game.Host.Application.Pause(true);
        game.LetDiskFinish();
        // Opened on a copy of the disk while the game still runs, so the 77 diamonds must have
        // been written by the pause.
        using (var elsewhere = new Household(disk.Copy(), content: DataLoader.gamesStaticData)) Assert.Equal(77, elsewhere.Player.diamonds);
        game.Game.Host.Run(seconds: 1);
        game.Game.Host.Application.Pause(false);
        Assert.Equal(BattleStatus.InProgress, Battle.status);
    }

    [Fact]
    public void An_error_in_the_rules_ends_the_battle_gives_the_energy_back_and_offers_the_log()
    {
        using var reports = new Reports();
        var breaker = new Breaker();
        Start(bindings: services => services.BindInstance<IStartingStatusSource>(breaker));
        var energy = game.Energy;
        // Broken after the start, so the battle begins normally and fails while it is fought.
        breaker.IsBroken = true;
        var dialog = FightOnAuto();
        game.Game.SavePicture("Bridge-Broken");
        // The 5 paid before energy was read come back.
        Assert.Equal((BattleInfoResult.BackendError, energy + 5), (Battle.result, game.Energy));
        Assert.Contains(reports.Messages, message => message.Contains("out of order"));

        game.Game.Click(dialog.RejectButton);
        var log = System.Text.Encoding.UTF8.GetString(disk.Read(disk.Names.Single(name => name.EndsWith("battle-log.txt"))));
        // (?s) lets the dot cross line ends, as error and battle events are on different lines.
        Assert.Matches("(?s)out of order.*Wave 1 started", log);
        // Otherwise the next battle would fail the same way.
        breaker.IsBroken = false;
        Choose(Dialog().AcceptButton);
        FightOnAuto();
        Assert.Equal(BattleInfoResult.Victory, Battle.result);
    }

    [Fact]
    public void Without_energy_the_player_is_told_and_can_buy_more()
    {
        Start();
        var dialog = FightOnAuto();
        // Leaves 4, one less than a stage costs.
        game.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE).UseEnergy(game.Energy - 4, "");
        game.Player.AddDiamonds(100);
        // Not Choose, as no battle follows and it would wait for one in vain.
        game.Game.Click(dialog.AcceptButton);
        dialog = Dialog();
        game.Game.SavePicture("Bridge-NoEnergy");
        Assert.False(game.IsInBattle);
        Choose(dialog.AcceptButton);
        Assert.Equal("1-2", Battle.StageData!.AnalyticsTitle);
    }

    [Fact]
    public void Whatever_is_done_to_the_window_and_wherever_it_is_tapped_the_game_goes_on()
    {
        using var reports = new Reports();
        Start();
        var (chance, host) = (new Random(11), game.Game.Host);
        for (var i = 0; i < 1500; i++)
        {
            // Collected anew for each round, as a click can open or close screens.
            var buttons = host.Scene.Root.GetAll<Button>(includeInactive: false).ToArray();
            // Of 60 numbers, 0 to 2 change the window, pause or press Escape, 3 to 14 click a
            // button, and the rest click anywhere. If no button is there, 7 for example falls
            // through to default.
            switch (chance.Next(60))
            {
                case 0: host.Stage.Resize(float.Lerp(.45f, .75f, chance.NextSingle())); break;
                case 1: host.Application.Pause(!host.Application.IsPaused); break;
                case 2: host.Keyboard.Press(Key.Escape); break;
                case < 15 when buttons.Length > 0: game.Game.Click(buttons[chance.Next(buttons.Length)]); break;
                default: host.Touches.Click(chance.NextSingle() * host.Stage.Width, chance.NextSingle() * host.Stage.Height); break;
            }
            host.Run(seconds: chance.Next(20) / 60.0);
            game.RunUntil(() => !game.Get<ILoadingProgressOverlay>().IsDisplaying());
        }

        while (game.IsInBattle && !game.Game.Stack.IsEmpty) game.Game.Back();
        // If the wild clicking ended in a battle, it is given up to get to a dialog.
        if (game.IsInBattle) Scene.Get<BattleEngine>().Retreat();
        Choose(Dialog().AcceptButton);
        Assert.Equal(BattleStatus.InProgress, Battle.status);
        Assert.Empty(reports.Messages);
    }

    /// By the auto-battle alone, with a round of training after each defeat.
    [Fact]
    public void Nobody_is_stuck_before_the_end_of_the_campaign()
    {
        Start();
        var bridge = game.Get<ISceneNavigationService>().GetLoadedSceneContainer(BridgeScene.Name)!;
        var (road, company, spoils, battles) = (bridge.Get<Road>(), bridge.Get<Company>(), bridge.Get<Spoils>(), 0);
        // Ends when the road has nothing more ahead at normal difficulty.
        while (road.Ahead is { Difficulty: SagaDifficulty.Normal } ahead)
        {
            // A lost stage earns one battle on the stage before, if there is one, and is then
            // tried again in the next round.
            if (!Fight(ahead) && road.Before(ahead) is { } easier) Fight(easier);
            // Training counts too, so endless defeats end the test with the title of the stage.
            Assert.True(battles < 150, $"Stuck at {ahead.Title}");
        }
        Assert.InRange(game.Player.AllCharacters.Count, 10, 20);

        bool Fight(Milestone milestone)
        {
            battles++;
            // Party and dragon are asked for again, as the spoils of the last battle can have
            // changed them.
            var info = game.Get<IBattleInfoCreator>().CreateBattleInfo(new(milestone.Stage, milestone.Difficulty)
            {
                playerPartyOverride = company.Party(),
                playerDragonOverride = company.Dragon,
            });
            info.IsQuickBattle = true;
            game.FightUnseen(info);
            var outcome = info.result == BattleInfoResult.Victory ? spoils.OfVictory(milestone, info) : spoils.OfDefeat(milestone, info);
            return outcome.Stars != StageStars.None;
        }
    }

    void Start(Action<Container>? bindings = null)
    {
        game = new(disk: disk, bindings: bindings);
        game.Get<SaveOnQuit>().Watch();
        // On a second start the disk already has heroes, and the party stays as saved.
        if (game.Player.AllCharacters.Count == 0) game.Get<GameFlow>().SetInitialParty(18);
        game.Game.Host.Run(() => game.Get<IGameSceneManager>().LoadScene(BridgeScene.Name, GameSceneLoadMode.Single))!.Get<Guide>().GoOn();
        WaitForBattle();
    }

    CharacterAlertDialog FightOnAuto()
    {
        game.Get<IBattlePreferencesProvider>().GetCurrentBattleConfig()!.isAutoBattleEnabled = true;
        return Dialog();
    }

    /// <summary>
    /// Needs a battle or a choice under way that ends in a dialog, else it runs into the time
    /// limit.
    /// </summary>
    CharacterAlertDialog Dialog()
    {
        game.RunUntil(() => game.Game.Stack.TopScreen is CharacterAlertDialog);
        game.Game.Host.Run(seconds: .5);
        return game.Game.Shown<CharacterAlertDialog>()!;
    }

    /// <summary>
    /// For buttons that lead to a battle.
    /// </summary>
    void Choose(IPlaced button)
    {
        game.Game.Click(button);
        WaitForBattle();
    }

    void WaitForBattle() => game.RunUntil(() => game.IsInBattle && !game.Get<ILoadingProgressOverlay>().IsDisplaying(), seconds: 120);

    sealed class Breaker : IStartingStatusSource
    {
        public bool IsBroken { get; set; }

        /// <summary>
        /// Not an iterator, so the exception comes with the call and not when the result is read.
        /// </summary>
        public IEnumerable<CharacterStatusBaseData> GetStatuses(ICharacter character, BattleInfo battleInfo) =>
            IsBroken ? throw new InvalidOperationException("out of order") : [];
    }
}
