using Game.News;
using Game.Screens.Controllers;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.DailyCalendar;

/// Comes by itself as long as there is a gift to take.
public sealed class DailyCalendarUIController(UIControllerInjectedDependencies deps,
    DailyCalendarUtils calendars, IEventScheduler scheduler, IFrameScheduler frameScheduler, IProjectContextSignalBus signals)
    : AbstractUIController<DailyCalendarView, VoidPayload>(deps), IPopupStep, IPriorityPreloadScreen
{
    public override string SceneName => DailyCalendarScene.Name;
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

    /// Ends when today's gift is taken and the screen is closed, or nobody wants to wait any more.
    public Task WaitUntilCollected(CancellationToken cancellation) =>
        cancellation.IsCancellationRequested ? Task.CompletedTask : frameScheduler.Until(() => !IsShowing && !HasAnItemToCollect, cancellation);

    /// Whoever sits up at home until then has the next day's gift at once.
    void WaitForMidnight() => scheduler.Schedule(new(calendars.TimeProvider.Today.AddDays(1), () =>
    {
        signals.TryFire(new ShowPopupRequestSignal());
        WaitForMidnight();
    }));
}
