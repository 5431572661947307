using Game.Battles.Flow;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Execution;

/// Execution contexts are many and short-lived, so they are used again and again. One that was handed out stays as it is until
/// the turn of the character is over.
public sealed class ExecutionContexts(BattleEngineUtils battle)
{
    readonly List<CharacterAbilityExecutionDTO> contexts = [];
    int used;

    public CharacterAbilityExecutionDTO Create(ICharacter character, BattleActionOption option, CharacterAbilityBase ability)
    {
        if (used == contexts.Count) contexts.Add(new());
        var context = contexts[used++];
        context.Init(battle, character, option, ability);
        return context;
    }

    public void DespawnAll() => used = 0;
}
