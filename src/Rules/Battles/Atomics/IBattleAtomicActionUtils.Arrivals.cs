using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Definitions;

namespace Game.Battles.Atomics;

public partial interface IBattleAtomicActionUtils
{
    /// Creates a character for the actor's player, without adding it to the battle.
    ICharacter CreateSpawnedCharacter(ICharacter actor, CharacterData record);

    ValueTask<ICharacter> PerformSpawn(CharacterAbilityExecutionDTO dto, ICharacter actor,
        GridPosition spawnPos, CharacterData record, CancellationToken cancellationToken);

    /// Spawns a character from a portal. It appears at visualPosition and then takes its place at actualPosition.
    ValueTask<ICharacter> PerformPortalSpawn(ICharacter actor, GridPosition actualPosition,
        GridPosition visualPosition, CharacterData record, CancellationToken cancellationToken);

    /// Revives a character. The ratio is its health in percent of the maximum.
    ValueTask PerformRevive(ICharacter actor, ICharacter reviveCharacter, GridPosition revivePosition, int reviveHpRatio, CancellationToken cancellationToken);

    /// Adds a copy of a dead enemy to the actor's side. The enemy can't be revived afterwards.
    ValueTask<ICharacter> PerformResurrectDeadEnemyAsAlly(ICharacter actor, ICharacter deadCharacter,
        GridPosition resurrectPosition, int reviveHpRatio, CancellationToken cancellationToken);

    GridPosition? GetValidSpawnLocation(CharacterBaseData newcomer, GridPosition position,
        bool shouldOverrideMapBlockSpawn, bool shouldTryAdjacentLocationsIfOccupied);
}
