/*
 * Runs the experience logic of ExperienceHolder on the player's prestige level. Progress is read
 * from and written to owner.data, so the track holds no state of its own, and the level limit and
 * XP costs are the player's own.
 */
using Game.Rewards;

namespace Game.Players;

public sealed class PrestigeTrack(Player owner) : ExperienceHolder
{
    public override int MaxLevel => owner.MaxLevel;
    public override bool ShouldGainXP => HasMoreLevels;
    public override int XpForNextLevel(int level) => owner.XpForNextLevel(level);

    protected override int levelData
    {
        get => owner.data.prestigeLevel;
        set => owner.data.prestigeLevel = value;
    }

    protected override int ExperienceTowardsNextLevelData
    {
        get => owner.data.prestigeExperienceTowardsNextLevel;
        set => owner.data.prestigeExperienceTowardsNextLevel = value;
    }

    protected override void LevelUp() => owner.OnPrestigeLevelUp(Level);
}
