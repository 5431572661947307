/*
 * Runs the battle's HUD: it fits the visible elements to the type of battle, announces turns, and
 * turns button clicks into events or pause dialogs. ToggleUIElements stores isIntro and
 * isScripted, which later decide about panels, hints and announcements, so it has to run before
 * those are shown. Buttons are connected once in OnCreate, while listeners to the battle state,
 * the multi-battle and the application's pause last only as long as the HUD is enabled. The turn
 * label is shared by the wave change, turn announcements, the auto-battle switch and the end of
 * the battle, and the last writer wins.
 */
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Battles.Board;
using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Battles.Hud.Pause;
using Game.Battles.Hud.Progress;
using Game.Battles.Map;
using Game.Characters;
using Game.Kit;
using Game.Saves;
using Game.Screens.Tooltips;
using Game.Stages;
using Game.StaticData.Colors;
using Game.Widgets.Audio;
using Game.Widgets.Timers;
using Game.Widgets.Toggles;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Battles.Hud;

public sealed partial class BattleUI : Component, IBattleUI
{
    /// The delay before the camera moves to the next wave, so that it doesn't leave the party behind.
    const float PartyHeadStartSeconds = .6f;
    /// <summary>
    /// The longest time in seconds that a turn announcement waits for the last attack's animation.
    /// </summary>
    const double LongestBlowSeconds = .8;

    [Inject] readonly BattleEngine battleEngine = null!;
    [Inject] readonly BattleEngineUtils battle = null!;
    [Inject] readonly BattleControllers controllers = null!;
    [Inject] readonly IBattleCameraController battleCameraController = null!;
    [Inject] readonly IColorsLibrary colorsLibrary = null!;
    [Inject] readonly IInfoTooltipManager tooltipManager = null!;
    [Inject] readonly IMultiBattleManager multiBattleManager = null!;
    [Inject] readonly Application application = null!;
    [Inject] readonly IAudioManager audioManager = null!;
    /// <summary>
    /// Both are false until ToggleUIElements sets them.
    /// </summary>
    bool isIntro, isScripted;

    /// <summary>
    /// OnSkipTutorial is raised by the skip button and also when auto-battle is switched on.
    /// </summary>
    public event Action? OnSkipTutorial, OnAutoBattleActivated;

    public required BattleHudLayout place { get; init; }
    public required SceneObject battleFlowButtonsContainer { get; init; }
    public required SceneObject battleFlowRightButtonsContainer { get; init; }
    public required Label stageName { get; init; }
    public required TextTimerVisuals timeElapsedTimer { get; init; }
    public required Button pauseBattleButton { get; init; }
    public required Button classDiagramPanel { get; init; }
    public required Button skipTutorialButton { get; init; }
    public required Button stopMultiBattleButton { get; init; }
    public required AutoBattleToggleButtonView autoBattleButton { get; init; }
    public required BattleAnnouncement battleAnnouncement { get; init; }
    public required PauseBattleContainer pauseDialogContainer { get; init; }
    public required SceneObject bossUiOverlay { get; init; }
    public required Label bossTurnsCounter { get; init; }
    public required AnimatedValueLabel bossDamageCounter { get; init; }
    public required PortalBattleProgressBarView portalBattleProgressBar { get; init; }

    public void SetStageName(string stageTitle) => stageName.Text = stageTitle;
    public void SetBossTurnCounter(int turn) => bossTurnsCounter.Text = $"{turn}";
    public void SetBossDamageCounter(int damage) => bossDamageCounter.AnimateToValue(damage);

    /// <summary>
    /// Stores the flags first, because RefreshHint at the end reads isScripted.
    /// </summary>
    public void ToggleUIElements(bool isIntro, bool isScripted, bool isAutoBattle, bool isBossBattle, bool canSkipTutorial, bool isPortalBattle)
    {
        (this.isIntro, this.isScripted) = (isIntro, isScripted);
        battleFlowButtonsContainer.SetActive(!isIntro);
        // A scripted battle shows these buttons only if it is an auto-battle, and the intro
        // doesn't show them at all.
        battleFlowRightButtonsContainer.SetActive(!isIntro && (!isScripted || isAutoBattle));
        classDiagramPanel.Object.SetActive(!isIntro && !isScripted);
        bossUiOverlay.SetActive(isBossBattle);
        skipTutorialButton.Object.SetActive(canSkipTutorial);
        portalBattleProgressBar.Object.SetActive(isPortalBattle);
        place.HasTitle = !isIntro;
        // The layout reads this height in its LateUpdate and, if the HUD is above and below the
        // board, reports it to the camera as covered. Portal comes before boss, so a battle that
        // is both gets 196.
        place.UpperHeight = isPortalBattle ? 196 : isBossBattle ? 156 : 118;
        // Skipped in the intro, where ShowCharacterInfoPanel only plays a sound and opens no
        // panel.
        if (!isIntro) ToggleCharacterInfoPanelBlockingUi(isScripted);
        RefreshHint();
    }

    /// <summary>
    /// Names the new turn before the delay, so the label is already right while the party sets off.
    /// Without animation there is no delay, as there is no camera movement to hold back.
    /// </summary>
    public async ValueTask AdjustCameraPositionToWave(BattleMapWaveData wave, bool shouldAnimate, CancellationToken cancellationToken)
    {
        turnLabel.Text = TurnText(isEnemyTurn: false);
        if (shouldAnimate) await Loop.Delay(PartyHeadStartSeconds, token: cancellationToken);
        await battleCameraController.ShowWave(wave, shouldAnimate, cancellationToken);
    }

    /// <summary>
    /// Completes only when the announcement has disappeared, so a caller that awaits it holds the
    /// turn back until then. In the intro it only changes the label and returns at once.
    /// </summary>
    public async ValueTask ShowTurnAnnouncement(bool isEnemyTurn, CancellationToken cancellationToken)
    {
        if (!isIntro) await AwaitLastAttack(cancellationToken);
        turnLabel.Text = TurnText(isEnemyTurn);
        if (isIntro) return;                                      // the intro battle has no announcements
        battleAnnouncement.ShowWithMessage((isEnemyTurn ? "Battle.Announcement.EnemyTurn" : "Battle.Announcement.PlayerTurn").Translate(),
            colorsLibrary.GetColor(isEnemyTurn ? ColorsLibraryConsts.ENEMY_PARTY_200 : ColorsLibraryConsts.MY_PARTY_200).ToRgbColor());
        await Loop.Until(() => !battleAnnouncement.IsOn, cancellationToken);
    }

    /// Waits until the animation of the last attack is over. The battle already continues when the attack hits, so without this the next turn would be
    /// announced too early.
    async Task AwaitLastAttack(CancellationToken cancellationToken)
    {
        // Turned into a Task because its completion is polled below, while a ValueTask is meant to
        // be awaited just once.
        var blow = battle.BattleMapVisuals.WaitForCharacterAnimationsToFinish(cancellationToken).AsTask();
        // Goes on after .8 seconds even if an animation is still running, so a long one can't hold
        // up the battle.
        await Loop.Until(() => blow.IsCompleted, LongestBlowSeconds, cancellationToken);
    }

    protected override void OnCreate()
    {
        // The cast cuts off fractions: 59.9 seconds count as 59.
        timeElapsedTimer.SetRefreshMethod(() => (long)battleEngine.Clock.Elapsed.TotalSeconds);
        pauseBattleButton.Clicked += () => pauseDialogContainer.Show(PauseBattleContainer.NormalPauseState);
        stopMultiBattleButton.Clicked += () => pauseDialogContainer.Show(PauseBattleContainer.MultiBattleStopState);
        skipTutorialButton.Clicked += () => OnSkipTutorial?.Invoke();
        classDiagramPanel.Clicked += ExplainClasses;
        autoBattleButton.OnStateChanged += OnAutoBattleSwitched;
        ConnectPanel();
    }

    protected override void OnEnable()
    {
        // Offers the button only during a multi-battle whose stop hasn't been requested yet. The
        // listener below hides it as soon as that happens.
        stopMultiBattleButton.Object.SetActive(multiBattleManager is { IsMultiBattleRunning: true, HasStopBeenRequested: false });
        ListenWhileOn(() => multiBattleManager.OnRequestedToStopAfterBattle += HideStopButton,
            () => multiBattleManager.OnRequestedToStopAfterBattle -= HideStopButton);
        ListenWhileOn(() => battle.BattleState.OnCharacterLifeStateChanged += OnSomebodyFell,
            () => battle.BattleState.OnCharacterLifeStateChanged -= OnSomebodyFell);
        ListenWhileOn<SaveOnQuitPauseSignal>(OnApplicationPause);
    }

    /// If a death has ended the battle, shows victory or defeat in the label that otherwise tells whose turn it is.
    void OnSomebodyFell(ICharacter fallen)
    {
        // Life states also change in the middle of a battle, and then the label keeps the current
        // turn.
        if (battle.BattleState.IsBattleOver())
            turnLabel.Text = (battle.BattleState.DidFriendlyTeamLose() ? "Completion.Defeat" : "Completion.Victory").Translate();
    }

    /// The text for the current turn. Empty during the player's turn in auto-battle, except in the intro battle, which has no banner.
    string TurnText(bool isEnemyTurn) => isEnemyTurn ? "Battle.Announcement.EnemyTurn".Translate()
        : !controllers.IsAutoBattleEnabled() ? "Battle.Announcement.PlayerTurn".Translate()
        : isIntro ? "Battle.Announcement.HeroesTurn".Translate() : "";

    void HideStopButton() => stopMultiBattleButton.Object.SetActive(false);

    /// Pauses the battle while the window is minimised, if it is waiting for the player. Otherwise it continues.
    void OnApplicationPause(SaveOnQuitPauseSignal signal)
    {
        // The bottom bar is on while the player can act, so minimising pauses only then. Coming
        // back passes false regardless of the bar. If the player's turn begins while the window is
        // minimised, UpdateBottomBar pauses instead.
        if (!signal.pauseStatus || battleBottomContainer.IsOn) pauseDialogContainer.PauseBattle(signal.pauseStatus);
    }

    /// <summary>
    /// The tooltip shows the button's own picture, so the button needs a SpriteGraphic; without one
    /// this throws.
    /// </summary>
    void ExplainClasses() => tooltipManager.ShowTooltipUsingPayload(
        tooltipManager.CreatePayloadForClassDiagram(classDiagramPanel.Object, classDiagramPanel.Object.Get<SpriteGraphic>()!.Picture!));

    void OnAutoBattleSwitched(bool isOn, bool isEnabled)
    {
        // Switching on auto-battle also skips the tutorial, through the same event as the skip
        // button.
        if (isOn)
        {
            OnAutoBattleActivated?.Invoke();
            OnSkipTutorial?.Invoke();
        }
        classDiagramPanel.Object.SetActive(!isOn);
        // TurnText depends on whether auto-battle is enabled, so the label is rebuilt here.
        // Outside the intro, the player's turn has a text in manual play and none in auto-battle,
        // while the enemy's text stays the same.
        turnLabel.Text = TurnText(battle.BattleState.IsEnemyTurn);
    }
}
