/*
 * Offers rows in the dialog for getting more of a resource, each with a button that leads to the
 * building concerned. Find first maps the resource to its building type, then looks for one
 * suitable building and yields at most one row, built by the local function Row.
 */
using Game.Empire.Buildings;
using Game.GetMore;
using Game.QuickGo;
using Infrastructure.Localization;

namespace Game.Empire;

/// Lists the building that produces a resource, to upgrade it or to assign better workers.
sealed class StructureGetMoreSource(IEmpireManager empire, DestinationNavigator destinationNavigator) : IGetMoreSource
{
    public IReadOnlyList<GetMoreSourceType> Types => [GetMoreSourceType.ProducingStructure, GetMoreSourceType.AssignBetterWorkers];

    public IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel viewModel)
    {
        // Every type other than wood and iron ends up at the gold mine, so a new resource needs
        // its own case here.
        var producer = viewModel.Type switch
        {
            GetMoreType.Wood => EmpireStructureType.WoodMill,
            GetMoreType.Iron => EmpireStructureType.IronFoundry,
            _ => EmpireStructureType.GoldMine,
        };
        if (type == GetMoreSourceType.AssignBetterWorkers)
        {
            // No row appears if no building of this type has reduced production.
            if (empire.GetFirstReducedProductionStructureOfType(producer) is { } idle)
                yield return Row(idle, "AssignBetterWorkers", destinationNavigator.Workers(idle.Instance));
        }
        else if (empire.GetManagerForLowestLevelStructureOfType(producer) is { } lowest)
            yield return Row(lowest, lowest.Level > 0 ? "UpgradeStructure" : "NewStructure", destinationNavigator.Structure(lowest.Instance));

        // A building at level 0 is shown with its level 1 picture, since Math.Max(1, 0) is 1.
        GetMoreGenericListItemViewModel Row(IStructureManager structure, string title, Action go) => new(
            type, $"GetMore.ItemTitle.{title}".Translate(("structureName", structure.LocalizedName)),
            StructurePicture.Of(structure.Instance, Math.Max(1, structure.Level)), go)
        {
            Closes = ClosedScreensKind.Dialog,                          // only closes the dialog: the map must know from which building the player comes
        };
    }
}
