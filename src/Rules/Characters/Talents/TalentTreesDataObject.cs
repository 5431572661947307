using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Characters.Talents;

/// The talent trees, one for each category of roles.
[Table("characters/talent-trees.json")]
public sealed class TalentTreesDataObject
{
    /// The number of talent tiers that fit on a hero's card, and the number of talents in a tier that fit in one row.
    public const int PreviewSlots = 12, MostOptions = 4;

    public PerRoleCategoryData<TalentTreeData> TreesPerRoleCategory { get; init; } = new();
    public TalentTreeCostData TalentCosts { get; init; } = new();
}
