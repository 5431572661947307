/*
 * Turns an unmet upgrade requirement into a signal that leads the player onward: a get-more
 * request for a resource, or a focus with upgrade guidance on the building whose level is too low.
 */
using Game.GetMore;
using Infrastructure.Enums;
using Infrastructure.Signals;

namespace Game.Empire;

/// Opens the place where the player can get what he still lacks for a building's upgrade.
public interface IStructureRequirementGetHandler
{
    void HandleStructureRequirementGet(RequirementsViewData requirementData);
}

sealed class StructureRequirementGetHandler(IEmpireManager empire, IProjectContextSignalBus signals) : IStructureRequirementGetHandler
{
    public void HandleStructureRequirementGet(RequirementsViewData requirementData)
    {
        // Castle level rows carry no manager, so the castle is looked up here. A player level row
        // has no building either and ends in the unhandled branch.
        if (requirementData.IsResourceType)
            signals.TryFire(new GenericGetMoreRequestedSignal(requirementData.requirementType.ToGetMoreType(),
                isInsufficientFunds: false, requirementData.amountRequired));
        else if ((requirementData.requirementType == RequirementViewType.CastleLevel ? empire.CastleManager : requirementData.structureManager) is { } building)
            signals.TryFire(new FocusOnStructureInstanceSignal(building.Instance, guidanceType: StructureGuidanceType.Upgrade));
        else SwitchCaseUtils.UnhandledEnumValue(requirementData.requirementType, false);
    }
}
