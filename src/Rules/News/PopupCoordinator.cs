using Game.Players;
using Game.StaticData;
using Game.Tutorials;
using Infrastructure.Clocks;
using Infrastructure.Waiting;

namespace Game.News;

/// Shows popups when the player returns to the kingdom, one after another with a short delay. Afterwards none are shown for some time.
public sealed class PopupCoordinator(
    IReadOnlyList<IPopupStep> steps, ITutorialService tutorials, ILocalPlayerProvider players, ITimeProvider clock, IFrameScheduler frameScheduler,
    GameConfiguration configuration)
    : IDisposable
{
    const long CooldownMilliseconds = 60_000;

    readonly IPopupStep[] chain = [.. steps.OrderBy(step => step.Place)];
    readonly PopupCoordinationConfiguration config = configuration.popupCoordinationConfiguration;
    readonly CancellationTokenSource closing = new();
    IHomeScreenState? stage;
    bool isWaiting, suppressNextPopup;

    bool IsFree => stage is { IsFree: true } && !closing.IsCancellationRequested;
    bool IsBusy => tutorials.IsTutorialPlaying || stage is { IsHidden: true } or { IsCounting: true };

    /// True if enough time has passed since news, offers or other popups were last shown in the kingdom. A time that was saved while the system clock was
    /// ahead doesn't block them.
    bool IsCooldownOver => players.LocalPlayer is { data.lastPopupTime: var last } && clock.Now.toRoundedTimestamp() - last is < 0 or >= CooldownMilliseconds;

    /// True if the player is in the kingdom, no screen is open and no tutorial is running.
    public bool IsPlayerIdle => IsFree && !IsBusy;

    public void Dispose() => closing.Cancel();

    /// Starts showing popups when the kingdom's screen becomes active. If it was only hidden, popups may have been shown recently, and none follow for some
    /// time.
    public void Begin(IHomeScreenState home)
    {
        var isActiveAgain = stage != null;
        stage = home;
        if (!isActiveAgain || IsCooldownOver) ShowNextPopupIfPossible();
    }

    /// When the player next returns to the kingdom, no popups such as news or offers are shown.
    public void SuppressNextPopup() => suppressNextPopup = true;

    public void OnNoScreensDisplayed()
    {
        if (!IsFree) return;
        var isSuppressed = suppressNextPopup;
        suppressNextPopup = false;
        if (isSuppressed || !IsCooldownOver) return;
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

    /// Shows the next of the popups that greet the player in the kingdom. When it is closed, the following one is shown.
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
