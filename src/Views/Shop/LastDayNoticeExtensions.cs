using Engine;
using Game.Widgets.Timers;
using Infrastructure.Localization;

namespace Game.Shop;

/// Some goods, such as the track of a pass, bring something only until a certain time. On the last day the question before the purchase tells it.
public static class LastDayNoticeExtensions
{
    public static void ShowLastDay(this SceneObject place, Func<long>? secondsLeft)
    {
        if (place.SetActiveState(secondsLeft?.Invoke() < TimeFormatter.SECONDS_IN_DAY))
            place.Clear().TimeChip(secondsLeft!, $"{"General.EndsIn".Translate()} {{time}}");
    }
}
