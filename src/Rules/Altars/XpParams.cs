using Game.Characters;
using Game.Characters.Growth;

namespace Game.Altars;

/// The levels that a character would gain from an amount of experience at an altar, and the experience left over towards the next level.
public readonly record struct XpParams(int additionalLevels, int additionalXpGainedInLevel)
{
    public static XpParams Of(ICharacter target, int xp)
    {
        var (levels, need) = (0, target.ExperienceNeededForNextLevel);
        while (xp >= need && target.Level + levels < target.MaxLevel)
        {
            xp -= need;
            levels++;
            need = CharacterProgressionConfig.GetLevelConfig(target.Level + levels, target.IsDragon).XpForNextLevel;
        }
        return new(levels, Math.Min(xp, need));
    }
}
