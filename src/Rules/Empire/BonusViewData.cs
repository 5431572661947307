using Game.Characters;
using Game.Empire.Catalogue;

namespace Game.Empire;

/// A bonus of a building's level, with its localized name.
public abstract record BonusViewData(string name);

public record ValueBonusViewData(string name, int currentValue, int newValue, bool isPercentage = false) : BonusViewData(name);

/// The highest job level that a workshop allows, now and after its next upgrade.
public sealed record MaxJobLevelViewData(string name, int currentValue, int newValue) : ValueBonusViewData(name, currentValue, newValue);

public sealed record SingleValueBonusViewData(string name, int value, bool isPercentage = false) : BonusViewData(name);

public sealed record StructureListBonusViewData(string name, IReadOnlyList<EmpireStructureInstance> structures) : BonusViewData(name);

public sealed record CharacterComparisonBonusViewData(string name, ICharacter? beforeCharacter, ICharacter? afterCharacter) : BonusViewData(name);
