using Game.Characters.Growth;
using Game.Wording;
using Infrastructure.Logging;

namespace Game.Characters;

/// Three ladders: levels by experience, ranks and ascensions by what is offered at the altars.
public sealed partial class Character
{
    public event Action? OnRankUp;
    public event Action? OnAscended;
    public event Action? OnShouldShowUpgradableChanged;

    public override int XpForNextLevel(int level) => CharacterProgressionConfig.GetLevelConfig(level, IsDragon).XpForNextLevel;
    public override bool ShouldGainXP => CurrHealth > 0 && HasMoreLevels;

    /// A dragon's level can't be higher than its player's. The level of another player isn't known.
    public override int MaxLevel => CharacterProgressionConfig.GetRankConfig(Rank, IsDragon).MaxLevel is var highest && IsDragon && Player is { Level: > 0 }
        ? Math.Min(highest, Player.Level)
        : highest;

    /// What was learnt at the training grounds counts before it is collected.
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

    /// A hero also gets the experience for one level.
    public void RankUpCharacter()
    {
        Data.rank++;
        HaveGrown();
        SafeInvoker.Run(() => OnRankUp?.Invoke());                      // the price is taken only afterwards, so no listener may stop it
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
        HaveGrown();
        SafeInvoker.Run(() => OnAscended?.Invoke());
    }

    protected override void LevelUp() => HaveGrown();

    void HaveGrown()
    {
        ShouldShowUpgradable = true;
        ResetStatCache();
        ContextData.UnlockAbilitiesIfApplicable();
    }
}
