using Game.Characters;
using Game.StaticData.Tables;

namespace Game.Spare;

public sealed class PerCharacterFactionData<T> : PerEnumData<CharacterFaction, T>
{
    /// Ignores a table's values for factions that this version of the game doesn't know.
    protected override void SetUndefined(CharacterFaction faction) { }
}
