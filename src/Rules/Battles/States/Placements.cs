using Game.Characters;

namespace Game.Battles.States;

/// The positions of all characters in a battle.
public sealed class Placements
{
    /// The characters' positions, indexed by the characters' numbers in the battle.
    readonly List<CharacterPositions?> positions = [];

    public CharacterPositions? this[ICharacter character]
    {
        get => character.ContextData.Number is >= 0 and var number && number < positions.Count ? positions[number] : null;
        set
        {
            var number = character.ContextData.Number;
            while (positions.Count <= number) positions.Add(null);
            positions[number] = value;
        }
    }

    public Placements Copy()
    {
        var copy = new Placements();
        copy.positions.AddRange(positions);
        return copy;
    }
}
