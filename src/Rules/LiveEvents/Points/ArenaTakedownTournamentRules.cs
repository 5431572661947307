using Game.Arena;
using Game.StaticData.Tables;
using Game.Wording;

namespace Game.LiveEvents.Points;

public class ArenaTakedownTournamentRules : LiveEventRules
{
    public PerRuzOriTierData<int>? pointsByTier { get; init; }

    public int CalculatePoints(TierType tier) => pointsByTier?[tier] ?? 0;

    protected override IEnumerable<RulesHelpSectionData> Explain() =>
        [new(GameConsts.LiveEvents.PointsByArenaTier, [.. TierTypeExtensions.orderedTiers.Index().Select(tier => new RuleHelpRowData(tier.Index, tier.Item.ToRomanNumeralRepresentation(), CalculatePoints(tier.Item)))])];
}

/// The other arena has the same tiers.
public sealed class TowersArenaTakedownTournamentRules : ArenaTakedownTournamentRules;
