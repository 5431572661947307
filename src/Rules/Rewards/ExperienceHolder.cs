using Infrastructure.Logging;

namespace Game.Rewards;

/// Base class for everything that gains levels through experience. Derived classes provide the stored values.
public abstract class ExperienceHolder : IExperienceHolder
{
    public delegate void StatusChangedEvent(ExperienceHolder holder);

    public enum ExperienceSource
    {
        InitCharacter = 0,
        NewGameCharacter = 1,
        SpreadingToParty = 2,
        TrainingGrounds = 3,
        OfferReward = 4,
        RankUp = 5,
        ConsumedXpItem = 6,
        ExperienceSlider = 7,
        PlayerGainedXp = 8,
        VictoryAnimation = 9,
        Sacrifice = 10,
        DragonLevelUp = 11,
    }

    public event StatusChangedEvent? onLevelUp;
    public event Action<ExperienceHolder, ExperienceSource>? onXpChanged;

    protected abstract int levelData { get; set; }
    protected abstract int ExperienceTowardsNextLevelData { get; set; }

    /// The experience that a player or character needs to get from this level to the next one.
    public abstract int XpForNextLevel(int level);

    public virtual int MaxLevel => -1;
    public virtual bool ShouldGainXP => false;

    /// Additional experience that is shown as progress but not stored yet, for example from a hero's running training.
    protected virtual int ExperienceBonus => 0;

    protected virtual void LevelUp() { }

    public int Level => levelData;
    public bool HasMoreLevels => Level < MaxLevel;
    public int ExperienceTowardsNextLevel => ExperienceTowardsNextLevelData + ExperienceBonus;
    public int ExperienceTowardsNextLevelWithoutBonus => ExperienceTowardsNextLevelData;
    public int ExperienceForNextLevel => XpForNextLevel(Level);
    public int ExperienceNeededForNextLevel => Math.Max(0, ExperienceForNextLevel - ExperienceTowardsNextLevel);
    public int TotalXp => ExperienceTowardsNextLevelData + Enumerable.Range(1, Math.Max(0, Level - 1)).Sum(XpForNextLevel);

    public bool GainExperience(int experience, ExperienceSource source)
    {
        if (experience == 0) return false;
        ExperienceTowardsNextLevelData += experience;
        return SpendExperienceOnLevels(source);
    }

    public void SetExperienceTowardsNextLevel(int value, ExperienceSource source)
    {
        ExperienceTowardsNextLevelData = value;
        SpendExperienceOnLevels(source);
    }

    public void IncreaseLevelTo(int targetLevel)
    {
        ExperienceTowardsNextLevelData = 0;
        while (HasMoreLevels && Level < targetLevel) GainLevel();
    }

    bool SpendExperienceOnLevels(ExperienceSource source)
    {
        if (onXpChanged != null) NotifyXpChanged(source);
        var before = Level;
        while (HasMoreLevels && ExperienceTowardsNextLevelData >= ExperienceForNextLevel)
        {
            ExperienceTowardsNextLevelData -= ExperienceForNextLevel;
            GainLevel();
        }
        if (!HasMoreLevels) ExperienceTowardsNextLevelData = 0;
        return Level > before;
    }

    void GainLevel()
    {
        levelData++;
        LevelUp();
        if (onLevelUp != null) SafeInvoker.Run(() => onLevelUp?.Invoke(this));
    }

    /// Notifies listeners that the experience has changed. An exception in a listener must not stop the caller, since an altar only takes the price of the
    /// experience afterwards.
    void NotifyXpChanged(ExperienceSource source) => SafeInvoker.Run(() => onXpChanged?.Invoke(this, source));
}
