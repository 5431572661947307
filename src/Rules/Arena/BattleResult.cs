/*
 * Gives battle outcomes fixed numbers, since PotentialBattleDTO holds them as int; 0 is none of
 * them.
 */
namespace Game.Arena;

public enum BattleResult
{
    None = -2,
    Lose = -1,
    Win = 1,
}
