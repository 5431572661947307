namespace Game.Players.Boosts;

public static class XpBoostTypeExtensions
{
    public static int GetMinutes(this XpBoostType type) => type switch
    {
        XpBoostType.HOURS_3 => 180,
        XpBoostType.HOURS_6 => 360,
        XpBoostType.HOURS_24 => 1440,
        XpBoostType.HOURS_72 => 4320,
        XpBoostType.MINUTES_15 => 15,
        _ => 0,
    };
}
