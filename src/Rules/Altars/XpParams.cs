using Game.Characters;
using Game.Characters.Growth;

namespace Game.Altars;

/// What so much experience would make of a character: the levels gained, and what is added within the level in which it ends.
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
