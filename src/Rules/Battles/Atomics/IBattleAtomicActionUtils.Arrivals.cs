using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Definitions;

namespace Game.Battles.Atomics;

public partial interface IBattleAtomicActionUtils
{
    /// The new character belongs to the actor's player, but isn't in the battle yet.
    ICharacter CreateSpawnedCharacter(ICharacter actor, CharacterData record);

    ValueTask<ICharacter> PerformSpawn(CharacterAbilityExecutionDTO dto, ICharacter actor, GridPosition spawnPos, CharacterData record, CancellationToken cancellationToken);

    /// The character is first seen at visualPosition, and takes its place at actualPosition.
    ValueTask<ICharacter> PerformPortalSpawn(ICharacter actor, GridPosition actualPosition, GridPosition visualPosition, CharacterData record, CancellationToken cancellationToken);

    /// The ratio is in percent of the maximum health.
    ValueTask PerformRevive(ICharacter actor, ICharacter reviveCharacter, GridPosition revivePosition, int reviveHpRatio, CancellationToken cancellationToken);

    /// A copy joins the actor's side; the dead enemy can't be revived any more.
    ValueTask<ICharacter> PerformResurrectDeadEnemyAsAlly(ICharacter actor, ICharacter deadCharacter, GridPosition resurrectPosition, int reviveHpRatio, CancellationToken cancellationToken);

    GridPosition? GetValidSpawnLocation(CharacterBaseData newcomer, GridPosition position, bool shouldOverrideMapBlockSpawn, bool shouldTryAdjacentLocationsIfOccupied);
}
