using Game.Characters;
using Game.Rewards.Items;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Pillars;

/// The configuration of the pillars of power, which make heroes stronger. Each hero class has a pillar, and each of its stones increases one stat. All stones
/// have the same levels.
[Table("pillars/pillars.json")]
public sealed class PillarsOfPowerConfigObject
{
    /// The value of each type of medal, in bronze medals. Medals pay for upgrades of the pillars of power.
    public IReadOnlyDictionary<PillarsCurrencyType, int> Worth { get; init; } = new Dictionary<PillarsCurrencyType, int>();

    public float BonusPerLevel { get; init; }

    /// The levels that each stone in the pillars of power can have. Upgrading a stone increases a stat of all heroes of a class. The first level is the state
    /// before any upgrade.
    public IReadOnlyList<PillarsLevelConfig> Levels { get; init; } = [];

    /// The stats that are increased by the pillars of power. Each hero class has a pillar with several stones, one for each stat. Saves refer to a stone by
    /// its index, so new stones must be added at the end.
    public PerCharacterClassData<IReadOnlyList<ModifierType>?> Classes { get; init; } = new();

    public int MaxLevel => Levels.Count - 1;

    public IReadOnlyList<ModifierType> GetStones(CharacterClasses characterClass) => Classes[characterClass] ?? [];

    /// The price of upgrading a stone in a pillar of power from this level to the next, converted to bronze medals.
    public int GetPriceInBronze(int level) => Levels[level].costToUpgrade * Worth[Levels[level].currencyType];

    /// The total bonus that a stone of a Pillar of Power gives at this level: a factor for most stats, but percentage points for rates, since a factor would
    /// hardly change them.
    public CharacterModifier GetBonus(ModifierType stat, int level) => stat.ToStatType()?.IsPercentage() == true
        ? new(stat, CharacterModifier.ModifyOperationType.Add, 100 * BonusPerLevel * level)
        : new(stat, CharacterModifier.ModifyOperationType.Multiply, 1 + BonusPerLevel * level);
}

/// A level of the stones in the pillars of power, which improve the heroes' stats: its background, and the price of upgrading a stone from this level to the
/// next.
public sealed class PillarsLevelConfig
{
    public enum BackgroundImageType { Empty, Bronze, Silver, Gold }

    public PillarsCurrencyType currencyType { get; init; }
    public int costToUpgrade { get; init; }
    public BackgroundImageType backgroundImageType { get; init; }
}
