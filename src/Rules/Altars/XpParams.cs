using Game.Characters;
using Game.Characters.Growth;

namespace Game.Altars;

/// The levels that an amount of experience would bring, and the experience gained within the last level.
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
