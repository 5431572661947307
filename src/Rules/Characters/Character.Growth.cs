using Game.Characters.Growth;
using Game.Wording;
using Infrastructure.Logging;

namespace Game.Characters;

/// The part that lets the character grow: levels by experience, ranks and ascensions by offerings at the altars.
public sealed partial class Character
{
    public event Action? OnRankUp;
    public event Action? OnAscended;
    public event Action? OnShouldShowUpgradableChanged;

    public override int XpForNextLevel(int level) => CharacterProgressionConfig.GetLevelConfig(level, IsDragon).XpForNextLevel;
    public override bool ShouldGainXP => CurrHealth > 0 && HasMoreLevels;

    /// The highest level the character can reach now. A dragon's is also limited by its player's level, if that is known.
    public override int MaxLevel => CharacterProgressionConfig.GetRankConfig(Rank, IsDragon).MaxLevel is var highest && IsDragon && Player is { Level: > 0 }
        ? Math.Min(highest, Player.Level)
        : highest;

    /// Experience from the training grounds that the player hasn't collected yet. It already counts towards the hero's next level.
    protected override int ExperienceBonus => services.Training?.CatchUp(this) ?? 0;

    protected override int levelData
    {
        get => Math.Min(Data.level, GameConsts.Characters.CONFIG_MAX_LEVEL);
        set => Data.level = value;
    }

    protected override int ExperienceTowardsNextLevelData
    {
        get => Data.experienceTowardsNextLevel;
        set => Data.experienceTowardsNextLevel = value;
    }

    public bool ShouldShowUpgradable
    {
        get;
        set
        {
            var isGone = field && !value;
            field = value;
            if (isGone) OnShouldShowUpgradableChanged?.Invoke();
        }
    } = true;

    /// Raises the rank. A hero also gains one level.
    public void RankUpCharacter()
    {
        Data.rank++;
        OnUpgraded();
        // the price is taken only afterwards, so an exception in a listener must not prevent that
        SafeInvoker.Run(() => OnRankUp?.Invoke());
        if (!IsDragon) GainExperience(ExperienceNeededForNextLevel, ExperienceSource.RankUp);
    }

    public void AscendCharacter()
    {
        if (!this.HasMoreAscendLevels)
        {
            VududuzLogger.LogReportedError(Data.ascensionLevel >= GameConsts.Characters.MAX_ASCENSION_LEVEL
                ? "Attempting to ascend a max ascended character"
                : "Attempting to ascend a character past it's rank");
            return;
        }
        Data.ascensionLevel++;
        OnUpgraded();
        SafeInvoker.Run(() => OnAscended?.Invoke());
    }

    protected override void LevelUp() => OnUpgraded();

    void OnUpgraded()
    {
        ShouldShowUpgradable = true;
        ResetStatCache();
        ContextData.UnlockAbilitiesIfApplicable();
    }
}
