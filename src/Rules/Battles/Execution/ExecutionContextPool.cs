/*
 * Hands out contexts and aims from two lists that only grow, each with a counter that marks how
 * many entries are in use.
 */
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Execution;

/// Reuses execution contexts and lists of targets, since many are needed for a short time. They stay valid until the character's turn ends.
public sealed class ExecutionContextPool(BattleEngineUtils battle)
{
    readonly List<CharacterAbilityExecutionDTO> contexts = [];
    readonly List<BattleActionOption> pooledOptions = [];
    int used, usedAims;

    public CharacterAbilityExecutionDTO Create(ICharacter character, BattleActionOption option, CharacterAbilityBase ability)
    {
        // After three calls and DespawnAll, the next three calls reuse entries 0 to 2, and a
        // fourth adds a new one.
        if (used == contexts.Count) contexts.Add(new());
        var context = contexts[used++];
        context.Init(battle, character, option, ability);
        return context;
    }

    public BattleActionOption Aim(ICharacter? target, GridPosition position, IReadOnlyList<GridPosition>? path = null, bool isMovementSeparate = false,
        BattleEngineDelta? cause = null)
    {
        if (usedAims == pooledOptions.Count) pooledOptions.Add(new());
        var option = pooledOptions[usedAims++];
        (option.target, option.targetPosition, option.path, option.isMovementSeparate, option.cause) = (target, position, path, isMovementSeparate, cause);
        return option;
    }

    /// <summary>
    /// Keeps the objects and their contents. Later calls overwrite them from the first entry on, so
    /// a context held past this point can change under its holder.
    /// </summary>
    public void DespawnAll() => used = usedAims = 0;
}
