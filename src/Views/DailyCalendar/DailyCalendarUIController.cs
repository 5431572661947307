using Game.News;
using Game.Screens.Controllers;
using Infrastructure.Waiting;

namespace Game.DailyCalendar;

/// Comes by itself as long as there is a gift to take.
public sealed class DailyCalendarUIController(UIControllerInjectedDependencies deps, DailyCalendarUtils calendars) : AbstractUIController<DailyCalendarView, VoidPayload>(deps), IPopupStep
{
    public override string SceneName => DailyCalendarScene.Name;
    public override bool IsPreloadAllowed => calendars.IsAnyCalendarReadyToCollect;
    public override bool IsPreloadAllowedOnLowMemoryDevice => true;

    protected override bool UnloadOnClose => true;

    public PopupPlace Place => PopupPlace.DailyCalendar;

    public bool TryShow()
    {
        if (!calendars.IsAnyCalendarReadyToCollect) return false;
        Show(new VoidPayload()).Forget();
        return true;
    }
}
