/*
 * Lengths of experience boosts, whose explicit numbers don't follow the order of duration.
 */
namespace Game.Players.Boosts;

public enum XpBoostType
{
    HOURS_3 = 0,
    HOURS_6 = 1,
    HOURS_24 = 2,
    HOURS_72 = 3,
    MINUTES_15 = 4,
}
