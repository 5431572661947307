using Game.Characters;

namespace Game.StaticData.Tables;

public sealed class PerCharacterFactionData<T> : PerEnumData<CharacterFaction, T>
{
    /// What is stored under a number that nobody bears is passed over.
    protected override void SetUnplaced(CharacterFaction faction) { }
}
