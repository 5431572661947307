/*
 * Gives each boost type its length in minutes and builds the localized duration and name from it.
 */
using Infrastructure.Localization;

namespace Game.Players.Boosts;

public static class XpBoostTypeExtensions
{
    /// <summary>
    /// Undefined values give 0 minutes, so such a boost adds no time.
    /// </summary>
    public static int GetMinutes(this XpBoostType type) => type switch
    {
        XpBoostType.HOURS_3 => 180,
        XpBoostType.HOURS_6 => 360,
        XpBoostType.HOURS_24 => 1440,
        XpBoostType.HOURS_72 => 4320,
        XpBoostType.MINUTES_15 => 15,
        _ => 0,
    };

    public static string DurationString(this XpBoostType type) => TimeFormatter.GetTimeDescription(type.GetMinutes() * 60, shorten: false);
    public static string DisplayName(this XpBoostType type) => $"{"Consumables.XpBoost.Name".Translate()} ({type.DurationString()})";
}
