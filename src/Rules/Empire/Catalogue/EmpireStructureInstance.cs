using Game.Characters;
using Game.Stages;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Empire.Catalogue;

/// A building site in the kingdom, with the type of building that can be built on it.
public sealed class EmpireStructureInstance(string structureId, EmpireStructureDefinition definition, CharacterClasses? structureClass)
{
    public string StructureId => structureId;
    public EmpireStructureDefinition Definition => definition;
    public EmpireStructureType Type => definition.Type;
    public IReadOnlyList<BaseStructureLevelDefinition> LevelDefinitions => definition.LevelConfigurations;

    /// Only heroes of this class may work in the building. Null if all heroes may.
    public CharacterClasses? StructureClass => structureClass;
    public IReadOnlyList<BattleRule> AssignmentRules { get; } = structureClass is { } id ? [new() { Type = BattleRuleType.Class, ClassId = id }] : [];

    public string NameLocKey => $"{Type.TextKey()}.NameLocKey";
    public string DescriptionLocKey => $"{Type.TextKey()}.DescriptionLocKey";

    public string GetLocalizedName() => structureClass is { } id
        ? "Empire.StructureOfClass".Translate(("class", id.Translate()), ("structureName", NameLocKey.Translate()))
        : NameLocKey.Translate();

    public override string ToString() => structureId;
}
