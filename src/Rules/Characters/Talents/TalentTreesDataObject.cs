using Game.StaticData.Tables;

namespace Game.Characters.Talents;

/// Each category of roles has its tree.
public sealed class TalentTreesDataObject
{
    public PerRoleCategoryData<TalentTreeData> TreesPerRoleCategory { get; init; } = new();
    public TalentTreeCostData TalentCosts { get; init; } = new();
}
