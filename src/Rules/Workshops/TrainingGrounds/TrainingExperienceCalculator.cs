using Game.Characters;
using Infrastructure.Clocks;

namespace Game.Workshops.TrainingGrounds;

/// Calculates the experience that heroes have gained in the training grounds but not received yet. It is at most one level, and also increases while the game
/// is closed.
public sealed class TrainingExperienceCalculator(TrainingGroundsSlotEconomy economy)
{
    const float SecondsPerHour = 3600;

    /// The experience that the hero has gained in training but not received yet. If the clock was set back, the start of the training is corrected, since the
    /// hero would otherwise gain nothing for that time.
    public int CatchUp(ICharacter hero)
    {
        if (!hero.HasMoreLevels || hero.Player?.data.TrainingGroundsData.SlotOf(hero) is not { } slot) return 0;
        slot.startTime = Math.Min(slot.startTime, GameClock.Current.Now.toRoundedTimestamp());
        var learnt = (int)MathF.Floor(
            slot.startTime.LocalSecondsSinceTimestamp() * (float)economy.GetXpHourPerRank(slot.slotLevel, hero.Rank) / SecondsPerHour);
        return Math.Clamp(learnt, 0, Math.Max(0, hero.ExperienceForNextLevel - hero.Data.experienceTowardsNextLevel));
    }

    /// The remaining seconds until the hero can level up. 0 only when he actually can.
    public long SecondsToLevelUp(ICharacter hero, TrainingGroundsSlotData slot)
    {
        if (hero.ExperienceNeededForNextLevel < 1) return 0;
        var experience = hero.ExperienceForNextLevel - hero.Data.experienceTowardsNextLevel;
        var seconds = (long)Math.Ceiling(experience * (double)SecondsPerHour / economy.GetXpHourPerRank(slot.slotLevel, hero.Rank));
        return Math.Max(1, seconds - slot.startTime.LocalSecondsSinceTimestamp());
    }
}
