using Game.Characters;
using Game.Rewards.Items;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Pillars;

/// The pillars of each class. A pillar is saved by its place in the list, and its level by its place on the ladder.
[Table("pillars/pillars.json")]
public sealed class PillarsOfPowerConfigObject
{
    public PerCharacterClassData<PillarsClassConfig?> classConfigs { get; init; } = new();

    public PillarsClassConfig GetClassConfig(CharacterClasses characterClass) => classConfigs[characterClass] ?? new();
}

public sealed class PillarsClassConfig
{
    public IReadOnlyList<PillarsItemConfig> items { get; init; } = [];
}

public sealed class PillarsItemConfig
{
    /// The first is the state before any upgrade.
    public IReadOnlyList<PillarsLevelConfig> levels { get; init; } = [];
}

/// The price leads to the next level; the bonus is the whole bonus of this one.
public sealed class PillarsLevelConfig
{
    public enum BackgroundImageType { Empty, Bronze, Silver, Gold }

    public PillarsCurrencyType currencyType { get; init; }
    public int costToUpgrade { get; init; }
    public BackgroundImageType backgroundImageType { get; init; }
    public IReadOnlyList<CharacterModifier> statModifiers { get; init; } = [];
}
