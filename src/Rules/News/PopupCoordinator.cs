using Game.Players;
using Game.StaticData;
using Game.Tutorials;
using Infrastructure.Clocks;
using Infrastructure.Waiting;

namespace Game.News;

/// Opens what has waited for the player to be at home, one after another and each after a pause. Then there is peace for a while.
public sealed class PopupCoordinator(
    IReadOnlyList<IPopupStep> steps, ITutorialService tutorials, ILocalPlayerProvider players, ITimeProvider clock, IFrameScheduler frameScheduler,
    GameConfiguration configuration)
    : IDisposable
{
    const long PeaceMilliseconds = 60_000;

    readonly IPopupStep[] chain = [.. steps.OrderBy(step => step.Place)];
    readonly PopupCoordinationConfiguration config = configuration.popupCoordinationConfiguration;
    readonly CancellationTokenSource closing = new();
    IHomeScreenState? stage;
    bool isWaiting, suppressNextPopup;

    bool IsFree => stage is { IsFree: true } && !closing.IsCancellationRequested;
    bool IsBusy => tutorials.IsTutorialPlaying || stage is { IsHidden: true } or { IsCounting: true };

    /// A clock that once stood ahead keeps nobody waiting.
    bool IsPeaceOver => players.LocalPlayer is { data.lastPopupTime: var last } && clock.Now.toRoundedTimestamp() - last is < 0 or >= PeaceMilliseconds;

    /// He is at home, with nothing open and nothing to learn.
    public bool IsPlayerIdle => IsFree && !IsBusy;

    public void Dispose() => closing.Cancel();

    /// From now on this is the home. When it only wakes, the player may have had all popups just now.
    public void Begin(IHomeScreenState home)
    {
        var isAwakeAgain = stage != null;
        stage = home;
        if (!isAwakeAgain || IsPeaceOver) ShowNextPopupIfPossible();
    }

    /// The next screen that closes is no reason for a popup.
    public void SuppressNextPopup() => suppressNextPopup = true;

    public void OnNoScreensDisplayed()
    {
        if (!IsFree) return;
        var isSuppressed = suppressNextPopup;
        suppressNextPopup = false;
        if (isSuppressed || !IsPeaceOver) return;
        foreach (var step in chain) step.Prepare();
        ShowNextPopupIfPossible();
    }

    public void ShowNextPopupIfPossible()
    {
        if (!isWaiting && IsFree) ShowAfterPause().Forget();
    }

    async Task ShowAfterPause()
    {
        isWaiting = true;
        try
        {
            var isRested = false;
            while (IsFree && (IsBusy || !isRested))
                if (isRested = !IsBusy) await Pause();
                else await frameScheduler.Until(() => !IsBusy, closing.Token);
        }
        catch (OperationCanceledException) { }
        finally { isWaiting = false; }
        if (IsFree) ShowNextPopup();
    }

    /// When the popup that opens here is closed, the chain goes on.
    void ShowNextPopup()
    {
        if (Array.Exists(chain, step => step.TryShow())) return;
        players.LocalPlayer?.data.lastPopupTime = clock.Now.toRoundedTimestamp();
        foreach (var step in chain) step.OnChainEnded();
    }

    async Task Pause()
    {
        if (config.isIntervalDelayTimeBased) await frameScheduler.Delay(config.intervalDelaySeconds, unscaled: true, closing.Token);
        else for (var frame = 0; frame < config.intervalDelayFrames; frame++) await frameScheduler.Next(closing.Token);
    }
}
