using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Definitions;

namespace Game.Battles.Atomics;

public partial interface IBattleAtomicActionUtils
{
    /// On the side of the actor's player, but not in the battle yet.
    ICharacter CreateSpawnedCharacter(ICharacter actor, CharacterData record);

    ValueTask<ICharacter> PerformSpawn(CharacterAbilityExecutionDTO dto, ICharacter actor, GridPosition spawnPos, CharacterData record, CancellationToken cancellationToken);

    /// Seen first at another place than it takes.
    ValueTask<ICharacter> PerformPortalSpawn(ICharacter actor, GridPosition actualPosition, GridPosition visualPosition, CharacterData record, CancellationToken cancellationToken);

    /// The ratio is in percent of the maximum health.
    ValueTask PerformRevive(ICharacter actor, ICharacter reviveCharacter, GridPosition revivePosition, int reviveHpRatio, CancellationToken cancellationToken);

    /// A copy fights; the dead one stays dead for good.
    ValueTask<ICharacter> PerformResurrectDeadEnemyAsAlly(ICharacter actor, ICharacter deadCharacter, GridPosition resurrectPosition, int reviveHpRatio, CancellationToken cancellationToken);

    GridPosition? GetValidSpawnLocation(CharacterBaseData newcomer, GridPosition position, bool shouldOverrideMapBlockSpawn, bool shouldTryAdjacentLocationsIfOccupied);
}
