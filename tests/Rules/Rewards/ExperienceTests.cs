/*
 * Checks how experience turns into levels, using a small holder whose levels all cost 100 and end
 * at 5.
 */
using Game.Rewards;
using Xunit;
using static Game.Rewards.ExperienceHolder;

namespace Tests.Rewards;

public class ExperienceTests
{
    /// <summary>
    /// 250 pays for two levels and leaves 50. 1000 would pay for ten, but level 5 is the last and
    /// the surplus is dropped.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(99, 1, 99)]
    [InlineData(250, 3, 50)]
    [InlineData(1000, 5, 0)]
    public void Experience_becomes_levels_until_the_last(int experience, int level, int rest)
    {
        var pupil = new Pupil();
        var levels = new List<int>();
        pupil.onLevelUp += holder => levels.Add(holder.Level);
        Assert.Equal(level > 1, pupil.GainExperience(experience, ExperienceSource.PlayerGainedXp));
        Assert.Equal((level, rest), (pupil.Level, pupil.ExperienceTowardsNextLevel));
        // One event is expected per level gained, in order, not one per gain.
        Assert.Equal(Enumerable.Range(2, level - 1), levels);
    }

    sealed class Pupil : ExperienceHolder
    {
        protected override int levelData { get; set; } = 1;
        protected override int ExperienceTowardsNextLevelData { get; set; }
        public override int XpForNextLevel(int level) => 100;
        public override int MaxLevel => 5;
    }
}
