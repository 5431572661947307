using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Characters.Talents;

/// Each category of roles has its tree.
[Table("characters/talent-trees.json")]
public sealed class TalentTreesDataObject
{
    /// What the screens have room for: tiers on the hero's card, talents in a row.
    public const int PreviewSlots = 12, MostOptions = 4;

    public PerRoleCategoryData<TalentTreeData> TreesPerRoleCategory { get; init; } = new();
    public TalentTreeCostData TalentCosts { get; init; } = new();
}
