using Game.Characters;

namespace Game.StaticData.Tables;

public sealed class PerRoleCategoryData<T> : PerEnumData<CharacterRoleCategory, T>
{
    /// What is stored under a number that nobody bears is passed over.
    protected override void SetUnplaced(CharacterRoleCategory category) { }
}
