using Game.Characters;

namespace Game.StaticData.Tables;

public sealed class PerRoleCategoryData<T> : PerEnumData<CharacterRoleCategory, T>
{
    /// Ignores values for unknown enum members.
    protected override void SetUndefined(CharacterRoleCategory category) { }
}
