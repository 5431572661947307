/*
 * Adds the XP needed for the next level to the bonuses.
 */
namespace Game.Characters.Growth;

public sealed class CharacterPerLevelConfig : CharacterPerTierConfig
{
    public int XpForNextLevel { get; init; }
}
