using Game.Characters;

namespace Game.StaticData.Tables;

public sealed class PerRoleCategoryData<T> : PerEnumData<CharacterRoleCategory, T>;
