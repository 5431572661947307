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

/// On the result of a battle in a series: counts down to the next one. However it ends, no series is left running without it.
public sealed class MultiBattleFooterView : Component, IUpdate
{
    const float CountdownSeconds = 5;

    [Inject] readonly IMultiBattleManager series = null!;
    [Inject] readonly IBattleOrchestrator orchestrator = null!;
    [Inject] readonly IBattleStarter starter = null!;
    [Inject] readonly BattleModeOptionsProvider modes = null!;
    [Inject] readonly IScreensStackManager screens = null!;
    [Inject] readonly MultiBattleSummaryUIController summary = null!;

    float? secondsLeft;

    /// The series is over: the usual buttons may come back.
    public event Action? Stopped;

    public required Label topText { get; init; }
    public required ProgressBar timerSlider { get; init; }
    public required Button stopButton { get; init; }

    public static MultiBattleFooterView Build(SceneObject root)
    {
        var panel = root.Bottom(685, 140, y: 40).DarkPanel().Solid().Fill();
        return root.Add(new MultiBattleFooterView
        {
            topText = panel.Text("", TextStyles.Bright(28)).AutoSize(20).TopLeft(420, 44, x: 28, y: 20),
            timerSlider = panel.ProgressBar(BarColor.Time, 1).BottomLeft(420, 30, x: 28, y: 32),
            stopButton = panel.ActionButton("General.Stop", Palette.Red, textSize: 30).Right(190, 88, x: -24),
        });
    }

    /// When the result of a battle opens. True while the series goes on; else the sum of one that has just ended is shown.
    public bool Begin()
    {
        secondsLeft = series.IsMultiBattleRunning ? CountdownSeconds : null;
        topText.Text = $"{"MultiBattle.MultiBattlesCompleted".Translate().With(':')} {series.MultiBattlesCompleted}/{series.RequestedAmountOfBattles}";
        Object.SetActive(series.IsMultiBattleRunning);
        summary.ShowIfDue().Forget();
        return series.IsMultiBattleRunning;
    }

    /// Waits while the player looks at something above the result, such as a hero's card, or while it is on its way.
    public void Update()
    {
        if (secondsLeft is not { } left || screens.IsScreenAboutToShow || Object.GetInParents<PresentableScreen>() is not { IsFocused: true }) return;
        timerSlider.Part = left / CountdownSeconds;
        secondsLeft = left - Loop.UnscaledDelta;
        if (secondsLeft > 0) return;

        secondsLeft = null;
        var before = orchestrator.currBattleInfo!;
        if (modes.IsStillThere(before)) starter.RestartBattle(before, isMultiBattle: true, series.Party);
        if (orchestrator.currBattleInfo == before) Stop();
    }

    protected override void OnCreate() => stopButton.Clicked += Stop;

    /// Under what the player has bought meanwhile the result only waits, and begins anew.
    protected override void OnDisable()
    {
        if (secondsLeft is null || screens.IsApplicationQuitting || Object.GetInParents<CompletionScreenViewContainer>() is { IsClosing: false }) return;
        Stop();
    }

    void Stop()
    {
        secondsLeft = null;
        series.StopMultiBattle(StopReasons.MANUAL);
        summary.ShowIfDue().Forget();
        Object.SetActive(false);
        Stopped?.Invoke();
    }
}
