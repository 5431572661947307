using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Battles;
using Game.Battles.Starts;
using Game.Completion;
using Game.Completion.Actions;
using Game.Kit;
using Game.Screens;
using Game.Stages;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.MultiBattles;

/// Counts down to the next battle of a series, on the result of the previous one. If that result is closed, the series is stopped.
public sealed class MultiBattleFooterView : Component, IUpdate
{
    const float CountdownSeconds = 5;

    [Inject] readonly IMultiBattleManager multiBattles = null!;
    [Inject] readonly IBattleOrchestrator orchestrator = null!;
    [Inject] readonly IBattleStarter starter = null!;
    [Inject] readonly BattleStartRulesProvider modes = null!;
    [Inject] readonly IScreensStackManager screens = null!;
    [Inject] readonly MultiBattleSummaryUIController summary = null!;

    float? secondsLeft;

    /// Raised when the series of battles has stopped, so that no further battle starts automatically. The normal buttons can then be shown.
    public event Action? Stopped;

    public required Label topText { get; init; }
    public required ProgressBar timerSlider { get; init; }
    public required Button stopButton { get; init; }

    public static MultiBattleFooterView Build(SceneObject root)
    {
        var panel = root.Bottom(685, 140, y: 40).DarkPanel().BlockTouches().Fill();
        return root.Add(new MultiBattleFooterView
        {
            topText = panel.Text("", TextStyles.Bright(28)).AutoSize(20).TopLeft(420, 44, x: 28, y: 20),
            timerSlider = panel.ProgressBar(BarColor.Time, 1).BottomLeft(420, 30, x: 28, y: 32),
            stopButton = panel.ActionButton("General.Stop", Palette.Red, textSize: 30).Right(190, 88, x: -24),
        });
    }

    /// Called when a battle's result opens. Returns true if the series of battles continues; otherwise shows its summary.
    public bool Begin()
    {
        secondsLeft = multiBattles.IsMultiBattleRunning ? CountdownSeconds : null;
        topText.Text = $"{"MultiBattle.MultiBattlesCompleted".Translate().With(':')} "
            + $"{multiBattles.MultiBattlesCompleted}/{multiBattles.RequestedAmountOfBattles}";
        Object.SetActive(multiBattles.IsMultiBattleRunning);
        summary.ShowIfDue().Forget();
        return multiBattles.IsMultiBattleRunning;
    }

    /// Counts down to the next battle in a series of automatically repeated battles, but pauses while another screen is open or about to open.
    public void Update()
    {
        if (secondsLeft is not { } left || screens.IsScreenAboutToShow || Object.GetInParents<PresentableScreen>() is not { IsFocused: true }) return;
        timerSlider.Part = left / CountdownSeconds;
        secondsLeft = left - Loop.UnscaledDelta;
        if (secondsLeft > 0) return;

        secondsLeft = null;
        var before = orchestrator.currBattleInfo!;
        if (modes.IsStillAvailable(before)) starter.RestartBattle(before, isMultiBattle: true, multiBattles.Party);
        if (orchestrator.currBattleInfo == before) Stop();
    }

    protected override void OnCreate() => stopButton.Clicked += Stop;

    /// Stops the series of battles when this footer is hidden with the result screen. If the result screen is only covered by another screen, the series
    /// continues, and the countdown restarts later.
    protected override void OnDisable()
    {
        if (secondsLeft is null || screens.IsApplicationQuitting || Object.GetInParents<CompletionScreenViewContainer>() is { IsClosing: false }) return;
        Stop();
    }

    void Stop()
    {
        secondsLeft = null;
        multiBattles.StopMultiBattle(StopReasons.MANUAL);
        summary.ShowIfDue().Forget();
        Object.SetActive(false);
        Stopped?.Invoke();
    }
}
