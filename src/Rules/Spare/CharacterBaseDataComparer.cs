using Game.Characters.Definitions;

namespace Game.Spare;

/// Compares definitions by id only, since one may be a modified copy of the other.
public sealed class CharacterBaseDataComparer : IEqualityComparer<CharacterBaseData>
{
    public static CharacterBaseDataComparer Instance { get; } = new();

    public bool Equals(CharacterBaseData? x, CharacterBaseData? y) => x?.id == y?.id;

    public int GetHashCode(CharacterBaseData definition) => definition.id;
}
