using Game.Characters;

namespace Game.StaticData.Tables;

public sealed class PerCharacterFactionData<T> : PerEnumData<CharacterFaction, T>
{
    /// A value under a number that no member has is ignored.
    protected override void SetUnplaced(CharacterFaction faction) { }
}
