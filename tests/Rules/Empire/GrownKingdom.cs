using Game.Empire;
using Game.Empire.Catalogue;
using Game.Players;
using Tests.Players;

namespace Tests.Empire;

/// The castle of that day, all other buildings one level below it, and goods for a few more upgrades.
sealed class GrownKingdom : IGrownShare
{
    public void Grow(Household home, Pace pace)
    {
        var (empireConfig, empire) = (home.Get<IEmpireConfigProvider>(), home.Get<IEmpireManager>());
        foreach (var slot in empireConfig.AllStructureInstances.Where(slot => empireConfig.GetLevelRequiredToUnlockStructure(slot) < pace.Castle))
            empire.GetStructureData(slot).level = slot == empireConfig.CastleInstance ? pace.Castle : Math.Min(pace.Castle - 1, slot.LevelDefinitions.Count);
        var costs = empireConfig.CastleInstance.LevelDefinitions[pace.Castle - 1].Costs;
        home.Player.AwardProducingResourceSilently(2 * costs.WoodCost, 2 * costs.IronCost, costs.GoldCost);
    }
}
