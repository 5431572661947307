using Game.Characters;

namespace Game.StaticData.Tables;

public sealed class PerCharacterFactionData<T> : PerEnumData<CharacterFaction, T>
{
    /// Ignores values for unknown enum members.
    protected override void SetUnplaced(CharacterFaction faction) { }
}
