/*
 * Fires the signal that unlocks guilds whenever a construction of this building completes, whether
 * it ran its time or was skipped with diamonds.
 */
using Game.Campaign;
using Game.Empire.Catalogue;

namespace Game.Empire.Structures;

public sealed class GuildHallStructureManager : StructureManager
{
    public GuildHallStructureManager(StructureManagerDependencies deps, EmpireStructureInstance instance) : base(deps, instance) =>
        OnConstructionComplete += () => deps.signalBus.TryFire(new FeatureUnlockedSignal(UnlockItemType.Guilds));

    public override bool SupportsLevelDetails => false;
}
