using Game.News;
using Game.Screens.Controllers;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.DailyCalendar;

/// Comes by itself as long as there is a gift to take.
public sealed class DailyCalendarUIController(UIControllerInjectedDependencies deps, DailyCalendarUtils calendars, IEventScheduler scheduler, IProjectContextSignalBus signals)
    : AbstractUIController<DailyCalendarView, VoidPayload>(deps), IPopupStep, IMostUsedScreen
{
    public override string SceneName => DailyCalendarScene.Name;
    public int PreloadPlace => 20;
    public override bool IsPreloadAllowed => calendars.IsAnyCalendarReadyToCollect;
    public override bool IsPreloadAllowedOnLowMemoryDevice => true;

    protected override bool UnloadOnClose => true;

    public PopupPlace Place => PopupPlace.DailyCalendar;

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
        if (!calendars.IsAnyCalendarReadyToCollect) return false;
        Show(new VoidPayload()).Forget();
        return true;
    }

    /// Whoever sits up at home until then has the next day's gift at once.
    void WaitForMidnight() => scheduler.Schedule(new(calendars.TimeProvider.Today.AddDays(1), () =>
    {
        signals.TryFire(new ShowPopupRequestSignal());
        WaitForMidnight();
    }));
}
