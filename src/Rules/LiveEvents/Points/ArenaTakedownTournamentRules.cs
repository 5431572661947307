/*
 * Gives points for arena victories by the tier of the battle. PointsOf compares the battle's
 * tournament with the event's type, which lets the subclass for the other arena reuse the code
 * unchanged: a victory in one arena gives 0 in the other's tournament.
 */
using Game.Arena;
using Game.Missions;
using Game.QuickGo;
using Game.StaticData.Tables;
using Game.Wording;

namespace Game.LiveEvents.Points;

[LiveEventKind(MissionType.ArenaTakedownTournament, "arena_takedown_tournament", GoOptionType.OpenRuzOri, IsAnnounced = true)]
public class ArenaTakedownTournamentRules : LiveEventRules, IScoringRules<ArenaVictoryData>
{
    public PerRuzOriTierData<int>? pointsByTier { get; init; }

    public override bool IsComplete => pointsByTier?.All(entry => entry.Value > 0) == true;

    public int PointsOf(ArenaVictoryData battle, LiveEvent liveEvent) => battle.Tournament == liveEvent.MissionType ? CalculatePoints(battle.Tier) : 0;

    /// <summary>
    /// A missing table gives 0 without a log entry.
    /// </summary>
    public int CalculatePoints(TierType tier) => pointsByTier?[tier] ?? 0;

    /// <summary>
    /// Rows follow orderedTiers, whose position is also the icon index, so the order of the icons
    /// must match. Tiers worth 0 are listed too.
    /// </summary>
    protected override IEnumerable<RulesHelpSectionData> Explain() =>
        [new(GameConsts.LiveEvents.PointsByArenaTier, [.. TierTypeExtensions.orderedTiers.Index()
            .Select(tier => new RuleHelpRowData(tier.Index, tier.Item.ToRomanNumeralRepresentation(), CalculatePoints(tier.Item)))])];
}

/// The rules for tournaments in the raids arena, which has the same tiers as the other arena.
[LiveEventKind(MissionType.TowersArenaTakedownTournament, "towers_arena_takedown_tournament", GoOptionType.OpenTowersArena, IsAnnounced = true)]
public sealed class TowersArenaTakedownTournamentRules : ArenaTakedownTournamentRules;
