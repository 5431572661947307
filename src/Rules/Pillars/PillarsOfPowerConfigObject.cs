using Game.Characters;
using Game.Rewards.Items;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Pillars;

/// Each class has a pillar, and each of its stones raises a stat. All stones have the same levels.
[Table("pillars/pillars.json")]
public sealed class PillarsOfPowerConfigObject
{
    /// Each medal in bronze ones.
    public IReadOnlyDictionary<PillarsCurrencyType, int> Worth { get; init; } = new Dictionary<PillarsCurrencyType, int>();

    public float BonusPerLevel { get; init; }

    /// The first is the state before any upgrade.
    public IReadOnlyList<PillarsLevelConfig> Levels { get; init; } = [];

    /// A stone is saved by its place, so new ones come after these.
    public PerCharacterClassData<IReadOnlyList<ModifierType>?> Classes { get; init; } = new();

    public int MaxLevel => Levels.Count - 1;

    public IReadOnlyList<ModifierType> GetStones(CharacterClasses characterClass) => Classes[characterClass] ?? [];

    /// Of the next level, counted in bronze medals.
    public int GetPriceInBronze(int level) => Levels[level].costToUpgrade * Worth[Levels[level].currencyType];

    /// The whole bonus of a level: a factor, but points for a rate, which is so low that a hundredth of it would be nothing.
    public CharacterModifier GetBonus(ModifierType stat, int level) => stat.ToStatType()?.IsPercentage() == true
        ? new(stat, CharacterModifier.ModifyOperationType.Add, 100 * BonusPerLevel * level)
        : new(stat, CharacterModifier.ModifyOperationType.Multiply, 1 + BonusPerLevel * level);
}

/// The price leads to the next level.
public sealed class PillarsLevelConfig
{
    public enum BackgroundImageType { Empty, Bronze, Silver, Gold }

    public PillarsCurrencyType currencyType { get; init; }
    public int costToUpgrade { get; init; }
    public BackgroundImageType backgroundImageType { get; init; }
}
