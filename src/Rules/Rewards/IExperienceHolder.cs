namespace Game.Rewards;

/// A player or character that gains levels through experience.
public interface IExperienceHolder
{
    event ExperienceHolder.StatusChangedEvent? onLevelUp;
    event Action<ExperienceHolder, ExperienceHolder.ExperienceSource>? onXpChanged;

    int Level { get; }
    int MaxLevel { get; }
    bool HasMoreLevels { get; }
    bool ShouldGainXP { get; }
    int ExperienceTowardsNextLevel { get; }
    int ExperienceForNextLevel { get; }
    int ExperienceNeededForNextLevel { get; }
    int TotalXp { get; }

    /// Adds experience to the player or character. True if a new level was reached.
    bool GainExperience(int experience, ExperienceHolder.ExperienceSource source);
    void SetExperienceTowardsNextLevel(int value, ExperienceHolder.ExperienceSource source);
    void IncreaseLevelTo(int targetLevel);
}
