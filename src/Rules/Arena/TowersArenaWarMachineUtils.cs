using Game.Characters;
using Game.Empire;
using Game.Empire.Catalogue;
using Game.Empire.Raids;

namespace Game.Arena;

/// What stands behind the defenders of somebody else's tower.
public sealed class TowersArenaWarMachineUtils(IEmpireConfigProvider kingdom, TowerStructureDefinition towers, ICharacterFactory characters)
{
    /// Null for a level that no tower has.
    public ICharacter? TryCreateWarMachine(int towerLevel) =>
        kingdom.GetDefinition(EmpireStructureType.DefenseTower).AtLevel<TowerStructureLevelDefinition>(towerLevel) is { } step
            ? characters.CreateCharacter(towers.WarMachineCharacterId, step.WarMachineLevel,
                player: null, step.WarMachineRank, step.WarMachineAscension, shouldCacheStats: false)
            : null;
}
