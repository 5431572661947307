using Game.Characters;
using Infrastructure.Clocks;

namespace Game.Workshops.TrainingGrounds;

/// What heroes have learnt in the training grounds and not been given yet: one level at most.
/// It follows from the time at which they began, so it grows while the game is closed, too.
public sealed class TrainingExperienceCalculator(TrainingGroundsSlotEconomy economy)
{
    const float SecondsPerHour = 3600;

    /// Where the clock was set back, the lesson moves with it: else the hero would learn nothing until it has caught up.
    public int CatchUp(ICharacter hero)
    {
        if (!hero.HasMoreLevels || hero.Player?.data.TrainingGroundsData.SlotOf(hero) is not { } slot) return 0;
        slot.startTime = Math.Min(slot.startTime, GameClock.Current.Now.toRoundedTimestamp());
        var learnt = (int)MathF.Floor(
            slot.startTime.LocalSecondsSinceTimestamp() * (float)economy.GetXpHourPerRank(slot.slotLevel, hero.Rank) / SecondsPerHour);
        return Math.Clamp(learnt, 0, Math.Max(0, hero.ExperienceForNextLevel - hero.Data.experienceTowardsNextLevel));
    }

    /// To the second, also while the next point is still being learnt. 0 as soon as there is a level to collect, and not before.
    public long SecondsToLevelUp(ICharacter hero, TrainingGroundsSlotData slot)
    {
        if (hero.ExperienceNeededForNextLevel < 1) return 0;
        var experience = hero.ExperienceForNextLevel - hero.Data.experienceTowardsNextLevel;
        var seconds = (long)Math.Ceiling(experience * (double)SecondsPerHour / economy.GetXpHourPerRank(slot.slotLevel, hero.Rank));
        return Math.Max(1, seconds - slot.startTime.LocalSecondsSinceTimestamp());
    }
}
