using Game.Characters;

namespace Game.StaticData.Tables;

public sealed class PerCharacterFactionData<T> : PerEnumData<CharacterFaction, T>;
