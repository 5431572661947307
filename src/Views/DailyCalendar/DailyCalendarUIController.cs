using Game.News;
using Game.Screens.Controllers;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.DailyCalendar;

/// Opens the calendars of daily rewards automatically while there is a reward to collect.
public sealed class DailyCalendarUIController(UIControllerInjectedDependencies deps,
    DailyCalendarUtils calendars, IEventScheduler scheduler, IFrameScheduler frameScheduler, IProjectContextSignalBus signals)
    : AbstractUIController<DailyCalendarView, VoidPayload>(deps, DailyCalendarScene.Name), IPopupStep, IPriorityPreloadScreen
{
    public int PreloadOrder => 20;
    public override bool IsPreloadAllowed => HasAnItemToCollect;
    public override bool IsPreloadAllowedOnLowMemoryDevice => true;

    protected override bool UnloadOnClose => true;

    public PopupPriority Place => PopupPriority.DailyCalendar;
    public bool HasAnItemToCollect => calendars.IsAnyCalendarReadyToCollect;

    public override void Initialize()
    {
        base.Initialize();
        WaitForMidnight();
    }

    public override void Dispose()
    {
        base.Dispose();
        scheduler.Reset();
    }

    public bool TryShow()
    {
        if (!HasAnItemToCollect) return false;
        Show(new VoidPayload()).Forget();
        return true;
    }

    /// Completes when today's rewards of the daily login calendars are collected and their screen is closed, or when the waiting is cancelled.
    public Task WaitUntilCollected(CancellationToken cancellation) =>
        cancellation.IsCancellationRequested ? Task.CompletedTask : frameScheduler.Until(() => !IsShowing && !HasAnItemToCollect, cancellation);

    /// Shows the daily login calendars again at midnight, if the game is still running.
    void WaitForMidnight() => scheduler.Schedule(new(calendars.TimeProvider.Today.AddDays(1), () =>
    {
        signals.TryFire(new ShowPopupRequestSignal());
        WaitForMidnight();
    }));
}
