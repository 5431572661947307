using Game.Characters;
using Infrastructure.Clocks;

namespace Game.Workshops.TrainingGrounds;

/// What heroes have learnt in the training grounds and not been given yet: one level at most. It follows from the time at which they began, so it grows while the game is closed, too.
public sealed class TrainedExperience(TrainingGroundsSlotEconomyDataObject economy)
{
    const float SecondsPerHour = 3600;

    public int Of(ICharacter hero)
    {
        if (!hero.HasMoreLevels || hero.Player?.data.TrainingGroundsData.SlotOf(hero) is not { } slot) return 0;

        // The clock was set back meanwhile. Without this the hero would learn nothing until it has caught up.
        slot.startTime = Math.Min(slot.startTime, GameClock.Current.Now.toRoundedTimestamp());
        var learnt = (int)MathF.Floor(slot.startTime.LocalSecondsSinceTimestamp() * (float)economy.GetXpHourPerRank(slot.slotLevel, hero.Rank) / SecondsPerHour);
        return Math.Clamp(learnt, 0, Math.Max(0, hero.ExperienceForNextLevel - hero.Data.experienceTowardsNextLevel));
    }

    public long SecondsFor(int experience, int slotLevel, int rank) => (long)MathF.Ceiling(experience / (float)economy.GetXpHourPerRank(slotLevel, rank) * SecondsPerHour);
}
