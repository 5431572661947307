/*
 * Plays a whole battle without a screen, taking the parts of UI, input listener, dialog presenter
 * and player provider. Highlighting an element stores an action in click, and Play carries it out
 * at its next frame; without one, Play raises OnAutoBattleActivated. Create a pupil with On or
 * AtTheGate, call Play, then read the clicks and the time, and dispose it to release the engine.
 */
using Engine;
using Game.Battles;
using Game.Battles.Automation;
using Game.Battles.Control;
using Game.Battles.Control.Scripts;
using Game.Battles.Flow;
using Game.Battles.Hud;
using Game.Battles.Map;
using Game.Battles.Visuals;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Players;
using Game.Stages;
using Game.StaticData;
using Game.Tutorials;
using Infrastructure.Chance;
using Tests.Analytics;
using Tests.Campaign;

namespace Tests.Battles;

/// Follows a script by clicking on the highlighted elements, and lets the auto-battle decide whenever the player is free to choose.
sealed class Pupil : NoBattleUI, IBattleUserInputListener, IScriptDialogPresenter, ILocalPlayerProvider, IDisposable
{
    readonly FrameLoop loop = new();
    readonly BattleUIState uiState = new();
    readonly BattleEngineUtils battle;
    readonly BattleEngine engine;
    ICharacter? inspected;
    /// <summary>
    /// Holds the one click that the script waits for. A newer highlight replaces an older one.
    /// </summary>
    Action? click;
    bool isAuto;

    public Pupil(BattleInfo info, int seed)
    {
        battle = new(info, DataLoader.gamesStaticData.BattleMaps[info.BattleMap!], new DefaultGameRandom(seed), new Board(this)) { CharacterFactory = AutoBattles.Factory };
        // The engine, the manual manager and the scripted manager share this object, so automated
        // decisions have a single state.
        var autoActionManager = new AutomatedBattlePlayerActionManager(battle);
        var clock = new BattleClock(loop);
        var script = new ScriptedBattlePlayerActionManager(battle, this, uiState, this, autoActionManager, new(info, this), this, clock, new HeardAnalytics());
        // IsAutoBattleEnabled is a function because its answer changes during the battle: it stays
        // true after a click on the auto-battle button, and in an intro battle it is also true
        // while the script has no actions left.
        engine = new(battle, new()
        {
            Automated = autoActionManager,
            Manual = new ManualBattlePlayerActionManager(battle, this, uiState, this, autoActionManager),
            Scripted = script,
            IsAutoBattleEnabled = () => isAuto || info.IsIntroBattle && !script.HasRemainingScriptedActions,
        }, script, clock);
    }

    public event Action<GridPosition>? OnTileClicked;
    public override event Action? OnSkipTurn, OnSkipTutorial, OnAutoBattleActivated;
    public override event Func<CharacterAbility, bool>? OnAbilitySelected;

    /// <summary>
    /// The controls raise their events without a null check, so a click fails loudly if nobody
    /// listens.
    /// </summary>
    public override ITutorialClickTarget SkipButton => new Control(() => OnSkipTurn!());
    public override ITutorialClickTarget ClassDiagramPanel => new Control(() => { });
    /// <summary>
    /// Sets isAuto first, so that the handlers of both events already find the auto-battle enabled.
    /// </summary>
    public override ITutorialClickTarget AutoBattleButton => new Control(() =>
    {
        isAuto = true;
        OnAutoBattleActivated!();
        OnSkipTutorial!();
    });

    /// The time before he continues after a dialog.
    float SecondsToRead { get; init; }

    /// The number of clicks that the script has asked for.
    public int Clicks { get; private set; }

    public long Time => battle.BattleInfo.LeaderboardTimeMs;

    public IPlayer? LocalPlayer => null;
    public Task<IPlayer> LocalPlayerAsync => throw new NotSupportedException();

    /// Creates a battle for heroes like those of a new player who has won all stages before.
    public static Pupil On(CampaignStageData stage, IEnumerable<CharacterData> party, int seed, float secondsToRead = 0) =>
        new(new(party.Select(hero => AutoBattles.Factory.CreateCharacter(new CharacterData(hero), null)), stage.EnemyDefinition(default).ToWaves(AutoBattles.Factory)) { StageData = stage }, seed)
        {
            SecondsToRead = secondsToRead,
        };

    public static Pupil AtTheGate(int seed)
    {
        var intro = DataLoader.Table<IntroStageData>();
        return new(new(intro.CreateParty(AutoBattles.Factory), intro.stageObject.EnemyDefinition(default).ToWaves(AutoBattles.Factory))
        {
            StageData = intro.stageObject,
            FriendlyDragon = intro.CreateDragon(AutoBattles.Factory),
        }, seed);
    }

    public BattleInfoResult Play()
    {
        // Keeps a stuck script from hanging the test. When the frames run out, Play returns
        // whatever result the battle holds so far.
        const int Patience = 100_000;
        var fight = loop.Begin(() => engine.Run());
        for (var frame = 0; frame < Patience && !fight.IsCompleted; frame++)
        {
            // With no click waiting, a listener may let the auto-battle take over. There may be no
            // listener at this frame, hence the null check.
            if (click == null) OnAutoBattleActivated?.Invoke();
            else
            {
                (var clicked, click) = (click, null);
                // The field was emptied before the action runs, because the action may lead the
                // script to its next highlight, which would be lost if the field were cleared
                // afterwards.
                Clicks++;
                clicked();
            }
            loop.Step(.3f);
        }
        // Rethrows the engine's own exception, so that the test shows the cause instead of a
        // puzzling result.
        if (fight.IsFaulted) fight.GetAwaiter().GetResult();
        return battle.BattleInfo.result;
    }

    public override ITutorialClickTarget? GetAbilityItemAtIndex(int index) => ItemOf(battle.BattleState.ActingCharacter, index);
    public override ITutorialClickTarget? GetCharacterInfoAbilityItemAtIndex(int index) => ItemOf(inspected, index);
    public override void ShowCharacterInfoPanel(ICharacter character, bool isEnemy, bool didAlreadyAct) => inspected = character;
    public override void ShowTutorialHand(ITutorialClickTarget control, HandPositions handPosition, Action? onClicked) => click = onClicked ?? control.SimulatedClick;

    public void OnShowDialog(IReadOnlyList<StoryState> dialog, bool hasDynamicHeight) { }
    public void OnFinishDialog() { }
    public void RunWhenLocalPlayerReady(Action<IPlayer> onReady) { }
    public void RunAfterReady(Action onReady) { }
    public void Dispose() => engine.Dispose();

    /// <summary>
    /// Gives null if there is no character, or if the index lies outside its abilities.
    /// </summary>
    Control? ItemOf(ICharacter? character, int index) =>
        character?.CharacterAbilities.ElementAtOrDefault(index) is { } ability ? new(() => OnAbilitySelected!(ability)) { Ability = ability } : null;

    sealed class Control(Action click) : ITutorialClickTarget
    {
        public CharacterAbility? Ability { get; init; }
        public void SimulatedClick() => click();
    }

    sealed class Board(Pupil pupil) : NoBattleMapVisuals
    {
        public override void ShowTutorialHand(GridPosition position, HandPositions handPosition) => pupil.click = () => pupil.OnTileClicked!(position);
        public override void SetupTutorialBlockingBg(Action onBgClicked, bool showHand) => pupil.click = () =>
        {
            // Lets the reading time pass before the dialog's click is delivered, in addition to
            // the regular steps of Play.
            pupil.loop.Step(pupil.SecondsToRead);
            onBgClicked();
        };
    }
}
