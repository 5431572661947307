/*
 * Checks how heroes gain experience over time in training slots, using the real content tables and
 * a clock that the tests move by hand. A test places a hero with Train or Welcome, changes
 * home.Clock.Now and then reads the progress from the hero or the manager. Managers made with
 * home.Create work on the same household as Training, so they see the heroes that it placed.
 */
using Game.Characters;
using Game.Workshops.TrainingGrounds;
using Infrastructure.Clocks;
using Tests.Notifications;
using Tests.Players;
using Tests.Saves;
using Xunit;

namespace Tests.Workshops;

public sealed class TrainingTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance for each test case, so no case sees another's heroes or clock.
    /// Expected numbers such as 20 an hour come from the real tables and change with them.
    /// </summary>
    readonly Household home = new(new FakeDisk(), content: RealContent.Tables);

    ITrainingGroundsManager Training => home.Get<ITrainingGroundsManager>();
    TrainingGroundsSlotEconomy Economy => home.Get<TrainingGroundsSlotEconomy>();

    public void Dispose() => home.Dispose();

    /// Pip needs more experience from level to level. At rank 1, he gains 20 an hour.
    [Theory]
    [InlineData(5, 1, 90, 30)]
    [InlineData(5, 1, 10, 3)]
    [InlineData(5, 10, 90, 90)]
    [InlineData(5, 1, 60 * 24 * 30, int.MaxValue)]
    public void What_was_learnt_follows_from_the_time_and_ends_with_one_level(int level, int slotLevel, int minutes, int learnt)
    {
        var hero = Train(level, slotLevel);
        home.Clock.Now += TimeSpan.FromMinutes(minutes);

        // Learning stops at what the level needs. At 20 an hour, 90 minutes give 30, and 10
        // minutes give 3 because the fraction of 3.33 is dropped. Thirty days reach the limit,
        // hence int.MaxValue in that row.
        var expected = Math.Min(learnt, hero.ExperienceForNextLevel);
        Assert.Equal(expected, hero.ExperienceTowardsNextLevel);
        Assert.Equal((expected == hero.ExperienceForNextLevel, level), (Training.IsAnyCharacterReadyForLevelUp, hero.Level));
        Assert.Equal(Training.IsAnyCharacterReadyForLevelUp, Training.GetSecondsToLevelUp(hero) == 0);

        Training.RestartSlot(0);
        // The restart raises a hero who is ready, and the requirement read here may already belong
        // to his new level. So the expected side also accepts a risen level. He keeps his slot
        // either way.
        Assert.Equal((expected == hero.ExperienceForNextLevel || hero.Level > level, hero.SerialId), (hero.Level > level, Training.GetSlotData(0).characterSerialId));
        Assert.Equal(0, Training.GetGainedXpForCharacter(hero));
    }

    /// Pip gains a point every three minutes.
    [Fact]
    public void The_time_to_the_next_level_passes_second_by_second()
    {
        var hero = Train(level: 5, slotLevel: 1);
        var whole = Training.GetSecondsToLevelUp(hero);
        home.Clock.Now += TimeSpan.FromSeconds(1);
        Assert.Equal(whole - 1, Training.GetSecondsToLevelUp(hero));
        home.Clock.Now += TimeSpan.FromSeconds(whole - 1);
        Assert.Equal((0L, true), (Training.GetSecondsToLevelUp(hero), Training.IsAnyCharacterReadyForLevelUp));
    }

    [Fact]
    public void Whoever_shows_that_somebody_is_ready_hears_of_it_at_that_moment()
    {
        var (logWriter, isReady) = (new Diary(), false);
        // This second manager plans its events in the diary. RestartSlot makes it do so for the
        // hero whom the other manager placed.
        var training = home.Create<TrainingGroundsManager>(logWriter);
        Train(level: 5, slotLevel: 1);
        training.RestartSlot(0);
        training.OnTrainingStateChanged += () => isReady = training.IsAnyCharacterReadyForLevelUp;

        var (moment, action) = logWriter.Next!.Value;
        // The clock must reach the planned moment before the action runs, or the listener would
        // find nobody ready.
        home.Clock.Now = moment;
        action!();
        Assert.True(isReady);
    }

    [Fact]
    public void A_better_place_counts_from_when_it_was_paid()
    {
        var hero = Train(level: 8, slotLevel: 1);
        home.Clock.Now += TimeSpan.FromHours(1);
        Assert.False(Training.UnlockOrUpgradeSlot(0), "without diamonds");
        // Exactly the price of level 2, so the purse must be empty after the upgrade.
        home.Player.AddDiamonds(Economy.GetUpgradeCost(2));

        Assert.True(Training.UnlockOrUpgradeSlot(0));
        Assert.Equal((2, 0L, 20), (Training.GetSlotData(0).slotLevel, (long)home.Player.diamonds, hero.ExperienceTowardsNextLevel));
        home.Clock.Now += TimeSpan.FromHours(1);
        // The first hour stays at the old rate of 20, and only the second counts at the rate of
        // level 2.
        Assert.Equal(20 + Economy.GetXpHourPerRank(2, hero.Rank), hero.ExperienceTowardsNextLevel);
    }

    [Fact]
    public void Places_open_one_after_another_and_a_hero_stands_in_one_of_them()
    {
        home.Player.AddDiamonds(1000);
        Assert.False(Training.UnlockOrUpgradeSlot(2));
        Assert.True(Training.UnlockOrUpgradeSlot(1));
        var (first, second) = (Train(8, 1), Welcome(8));
        Training.SetCharacterForSlot(1, second.SerialId);
        home.Clock.Now += TimeSpan.FromHours(1);

        // Takes the first hero out of slot 0 and pushes the second out of slot 1. Both keep the 20
        // of their hour, and the empty slot 0 has serial id 0.
        Training.SetCharacterForSlot(1, first.SerialId);
        Assert.Equal((0, first.SerialId), (Training.GetSlotData(0).characterSerialId, Training.GetSlotData(1).characterSerialId));
        Assert.Equal((20, 20, false), (first.ExperienceTowardsNextLevel, second.ExperienceTowardsNextLevel, Training.IsCharacterTraining(second)));
        Assert.True(Training.HasUnproductiveSlot);
    }

    [Fact]
    public void A_clock_that_was_set_back_stops_nobody()
    {
        var hero = Train(level: 8, slotLevel: 1);
        home.Clock.Now -= TimeSpan.FromDays(3);
        // The start now lies three days ahead, yet progress is 0 and not negative. The next hour
        // counts from the clock as it was set back.
        Assert.Equal(0, hero.ExperienceTowardsNextLevel);
        home.Clock.Now += TimeSpan.FromHours(1);
        Assert.Equal(20, hero.ExperienceTowardsNextLevel);
    }

    [Theory]
    [InlineData(9, true), InlineData(10, false)]
    public void Nobody_is_reminded_of_a_hero_at_the_end_of_his_rank(int level, bool isReminded)
    {
        var reminders = new Reminders();
        Train(level, slotLevel: 1);
        home.Create<TrainingGroundsManager>(reminders).RestartSlot(0);
        Assert.Equal(isReminded, reminders.Due.Count > 0);
    }

    ICharacter Train(int level, int slotLevel)
    {
        var hero = Welcome(level);
        // Written straight into the save, so that a test gets its slot level without paying
        // diamonds.
        Training.GetSlotData(0).slotLevel = slotLevel;
        Training.SetCharacterForSlot(0, hero.SerialId);
        return hero;
    }

    ICharacter Welcome(int level)
    {
        var hero = home.Get<ICharacterFactory>().CreateCharacter(RealContent.IdOf("pip"), level, home.Player, rank: 1, ascensionLevel: 0, shouldCacheStats: false);
        home.Player.AddCharacterToPlayer(hero);
        return hero;
    }

    /// <summary>
    /// Keeps only the event planned last, whatever id is replaced or removed, so it suits tests
    /// with a single hero in training.
    /// </summary>
    sealed class Diary : IEventScheduler
    {
        public ScheduledEvent? Next { get; private set; }

        public long Schedule(ScheduledEvent scheduledEvent, long? eventIdToReplace = null)
        {
            Next = scheduledEvent;
            return 1;
        }

        public void Reset() => Next = null;
        public void Remove(long id) => Next = null;
    }
}
