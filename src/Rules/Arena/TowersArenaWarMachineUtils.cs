using Game.Characters;
using Game.Empire;
using Game.Empire.Catalogue;
using Game.Empire.Raids;

namespace Game.Arena;

/// Creates the war machines of other players' towers.
public sealed class TowersArenaWarMachineUtils(IEmpireConfigProvider empireConfig, TowerStructureDefinition towers, ICharacterFactory characters)
{
    /// The war machine that defends another player's tower of this level in the raids arena. Null for an invalid level.
    public ICharacter? TryCreateWarMachine(int towerLevel) =>
        empireConfig.GetDefinition(EmpireStructureType.DefenseTower).AtLevel<TowerStructureLevelDefinition>(towerLevel) is { } step
            ? characters.CreateCharacter(towers.WarMachineCharacterId, step.WarMachineLevel,
                player: null, step.WarMachineRank, step.WarMachineAscension, shouldCacheStats: false)
            : null;
}
