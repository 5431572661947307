using Game.Characters;
using Game.Characters.Talents;
using Game.Wording;
using Infrastructure.Content;

namespace Game.Talents;

public sealed class TalentTreesValidator(TalentTreesDataObject trees) : IContentValidator
{
    /// The minimum number of tiers of a talent tree, since some missions count talents above the sixth tier.
    const int FewestTiers = 7;

    /// Finds mistakes in the talent trees. There are none if the content has no talent trees at all, as in some tests.
    public IEnumerable<string> Mistakes()
        => from tree in trees.TreesPerRoleCategory
           where trees.TreesPerRoleCategory.Any(other => other.Value is not null)
           from mistake in Check(tree.Value?.TalentTiers ?? [])
           select $"characters/talent-trees.json: {tree.Key} {mistake}";

    IEnumerable<string> Check(IReadOnlyList<TalentsTierData> tiers)
    {
        if (tiers.Count < FewestTiers) yield return $"needs {FewestTiers} tiers";
        if (HeroTalentTree.RequiredRank(tiers.Count - 1) > GameConsts.Characters.MAX_RANK) yield return "has tiers that no rank reaches";
        if (tiers.Count > TalentTreesDataObject.PreviewSlots)
            yield return $"has more tiers than the {TalentTreesDataObject.PreviewSlots} that the hero card shows";

        // Talents are exchanged by id, so an id must not occur twice.
        foreach (var duplicate in tiers.SelectMany(tier => tier.TalentOptions).CountBy(talent => talent.Id).Where(id => id.Value > 1))
            yield return $"offers {duplicate.Key} twice";

        foreach (var (tier, row) in tiers.Index())
        {
            if (row.TalentOptions.Count is < 2 or > TalentTreesDataObject.MostOptions)
                yield return $"needs 2 to {TalentTreesDataObject.MostOptions} talents in tier {tier + 1}";
            if (Enum.GetValues<ObjectRarity>().Any(rarity => trees.TalentCosts.GetCostData(rarity, tier) is not { ItemAmount: > 0, DiamondReplaceCost: > 0 }))
                yield return $"has no price in tier {tier + 1}";
        }
    }
}
