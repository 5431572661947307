using System.Collections.Immutable;
using System.Runtime.InteropServices;
using Game.Characters;

namespace Game.Battles.States;

/// Who stands where, at one moment. Every placement makes a new one, so the same object means that nobody moved.
public sealed class Placements(ImmutableArray<CharacterPositions?> positions)
{
    public static readonly Placements None = new([]);

    /// By the characters' numbers in the battle.
    public CharacterPositions? this[ICharacter character] =>
        character.ContextData.Number is >= 0 and var number && number < positions.Length ? positions[number] : null;

    public Placements With(ICharacter character, CharacterPositions place)
    {
        var number = character.ContextData.Number;
        var changed = new CharacterPositions?[Math.Max(positions.Length, number + 1)];
        positions.CopyTo(changed);
        changed[number] = place;
        return new(ImmutableCollectionsMarshal.AsImmutableArray(changed));
    }
}
