using Engine;
using Game.Widgets.Timers;
using Infrastructure.Localization;

namespace Game.Shop;

/// Shows the remaining time of an offer on its last day. For products that are only useful until then, such as the premium track of the battle pass.
public static class LastDayNoticeExtensions
{
    public static void ShowLastDay(this SceneObject place, Func<long>? secondsLeft)
    {
        if (place.SetActiveState(secondsLeft?.Invoke() < TimeFormatter.SECONDS_IN_DAY))
            place.Clear().TimeChip(secondsLeft!, $"{"General.EndsIn".Translate()} {{time}}");
    }
}
