using Game.StaticData.Tables;

namespace Game.Characters;

public sealed class PerCharacterAssignmentTypeData<T> : PerEnumData<CharacterAssignmentType, T>;
