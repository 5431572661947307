using Game.Characters;

namespace Game.StaticData.Tables;

public sealed class PerRoleCategoryData<T> : PerEnumData<CharacterRoleCategory, T>
{
    /// A value under a number that no member has is ignored.
    protected override void SetUnplaced(CharacterRoleCategory category) { }
}
