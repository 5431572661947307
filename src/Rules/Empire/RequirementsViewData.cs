using Game.GetMore;
using Infrastructure.Enums;

namespace Game.Empire;

public enum RequirementViewType { Gold, Wood, Iron, CastleLevel, PlayerLevel, StructureInstance }

/// One requirement of a building's next level or of a job in a building, with the current amount. structureManager is the building whose level is required.
/// It is null for the castle and for other types of requirements.
public readonly record struct RequirementsViewData(RequirementViewType requirementType,
    int amountRequired, long currentAmount, IStructureManager? structureManager = null)
{
    public bool areRequirementsMet => currentAmount >= amountRequired;
    public bool IsResourceType => requirementType is RequirementViewType.Gold or RequirementViewType.Wood or RequirementViewType.Iron;
    public bool IsStructurePrerequisite => requirementType is RequirementViewType.CastleLevel or RequirementViewType.StructureInstance;
}

public static class RequirementViewTypeExtension
{
    public static GetMoreType ToGetMoreType(this RequirementViewType type) => type switch
    {
        RequirementViewType.Gold => GetMoreType.Gold,
        RequirementViewType.Wood => GetMoreType.Wood,
        RequirementViewType.Iron => GetMoreType.Iron,
        _ => SwitchCaseUtils.UnhandledEnumValue(type, GetMoreType.Gold),
    };
}
