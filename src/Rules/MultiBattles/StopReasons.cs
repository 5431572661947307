namespace Game.MultiBattles;

/// The reasons why a series of automatically repeated battles has ended, as reported to analytics.
public static class StopReasons
{
    public const string LIMIT = "BattlesLimitReached", MANUAL = "ManualStop", MAX_LEVEL = "MaxHeroesLevel", LOST = "BattleLose", ENERGY = "NoEnergy";
}
