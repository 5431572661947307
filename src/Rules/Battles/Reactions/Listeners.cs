using System.Collections.Concurrent;
using Game.Battles.Flow;
using Game.Battles.Triggers;
using Game.Characters.Abilities;

namespace Game.Battles.Reactions;

/// Knows which kinds of events anybody in the battle waits for, so that all others pass by for nothing.
public sealed class Listeners(BattleEngineUtils battle)
{
    static readonly ConcurrentDictionary<Type, int> numbers = new();
    static int kindsCount;

    bool[] awaited = [];
    bool isUpToDate;

    /// Somebody came or went, or a status did.
    public void Invalidate() => isUpToDate = false;

    public bool WaitFor<T>() where T : BattleTrigger
    {
        if (!isUpToDate) Update();
        return Kind<T>.Number < awaited.Length && awaited[Kind<T>.Number];
    }

    void Update()
    {
        isUpToDate = true;
        Array.Clear(awaited);
        foreach (var character in battle.BattleState.TurnSafeCharactersAndDragons)
        {
            var context = character.ContextData;
            Add(context.CharacterTalents);
            Add(context.CharacterTraits);
            Add(context.CharacterAbilities);
            Add(context.CharacterStatuses);
        }
    }

    void Add<T>(List<T> effects) where T : CharacterAbilityBase
    {
        foreach (var effect in effects)
            for (var kind = effect.Trigger?.GetType(); kind != null && kind != typeof(BattleTrigger); kind = kind.BaseType)
            {
                var number = NumberOf(kind);
                if (number >= awaited.Length) Array.Resize(ref awaited, number + 16);
                awaited[number] = true;
            }
    }

    static int NumberOf(Type kind) => numbers.GetOrAdd(kind, static _ => Interlocked.Increment(ref kindsCount));

    static class Kind<T>
    {
        public static readonly int Number = NumberOf(typeof(T));
    }
}
