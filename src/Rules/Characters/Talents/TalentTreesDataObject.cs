using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Characters.Talents;

/// Each category of roles has its tree.
[Table("characters/talent-trees.json")]
public sealed class TalentTreesDataObject
{
    public PerRoleCategoryData<TalentTreeData> TreesPerRoleCategory { get; init; } = new();
    public TalentTreeCostData TalentCosts { get; init; } = new();
}
