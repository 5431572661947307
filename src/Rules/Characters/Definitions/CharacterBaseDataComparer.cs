namespace Game.Characters.Definitions;

/// The same number is the same character, also where one definition is a changed copy of the other.
public sealed class CharacterBaseDataComparer : IEqualityComparer<CharacterBaseData>
{
    public static CharacterBaseDataComparer Instance { get; } = new();

    public bool Equals(CharacterBaseData? x, CharacterBaseData? y) => x?.id == y?.id;

    public int GetHashCode(CharacterBaseData definition) => definition.id;
}
