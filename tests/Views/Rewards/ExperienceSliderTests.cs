/*
 * Lets an experience bar play its gain in a headless host and checks it halfway and at the end. A
 * small holder with fixed numbers stands in for a hero: level 1, 300 experience per level, 200
 * already gathered.
 */
using Engine.Building;
using Engine.Platform;
using Game.Rewards;
using Xunit;

namespace Tests.Rewards;

public class ExperienceSliderTests
{
    /// The hero needs 100 experience for the next level.
    [Theory]
    [InlineData(300, 200, 2, 0)]
    [InlineData(60, 0, 1, 260)]
    public void A_bar_fills_up_to_the_next_level_and_gives_back_the_rest(int gain, int expectedRest, int level, int towardsNext)
    {
        var game = new HeadlessHost();
        var (pupil, bar) = (new Pupil(), game.Scene.Root.ExperienceSlider().Center(300, 30));
        bar.Init(pupil);
        pupil.SetExperienceTowardsNextLevel(200, ExperienceHolder.ExperienceSource.InitCharacter);
        int? rest = null;
        // Runs as a task in the scene loop, so rest stays null until the bar has finished.
        game.Scene.Loop.Begin(async () => rest = await bar.ShowExperienceGain(gain));
        game.Run(seconds: .1);
        Assert.InRange(bar.slider.Part, .67f, .99f);
        // While the bar moves, the holder keeps its old 200.
        Assert.Equal(200, pupil.ExperienceTowardsNextLevel);
        game.Run(seconds: 1);
        // Of 300 gained, 100 complete the level and 200 come back. Of 60, the holder keeps all:
        // 200 + 60 = 260.
        Assert.Equal((expectedRest, level, towardsNext), (rest, pupil.Level, pupil.ExperienceTowardsNextLevel));
    }

    sealed class Pupil : ExperienceHolder
    {
        protected override int levelData { get; set; } = 1;
        protected override int ExperienceTowardsNextLevelData { get; set; }
        public override int MaxLevel => 9;
        public override int XpForNextLevel(int level) => 300;
    }
}
