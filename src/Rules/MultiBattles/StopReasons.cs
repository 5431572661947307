namespace Game.MultiBattles;

/// Why a series of battles has ended, as the analytics call it.
public static class StopReasons
{
    public const string LIMIT = "BattlesLimitReached", MANUAL = "ManualStop", MAX_LEVEL = "MaxHeroesLevel", LOST = "BattleLose", ENERGY = "NoEnergy";
}
