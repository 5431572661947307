namespace Game.MultiBattles;

/// The reasons for the end of a series of battles, as reported to analytics.
public static class StopReasons
{
    public const string LIMIT = "BattlesLimitReached", MANUAL = "ManualStop", MAX_LEVEL = "MaxHeroesLevel", LOST = "BattleLose", ENERGY = "NoEnergy";
}
