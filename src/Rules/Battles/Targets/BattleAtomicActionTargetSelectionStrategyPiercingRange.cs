/*
 * Delegates to the map's piercing range query for both the affected and the highlighted tiles,
 * with the same affectedTargetType and size. Only the relevance check and the validity flag
 * differ, so the preview can show tiles that the action itself leaves out.
 */
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Characters.Abilities;
using Infrastructure.Content;
using static Game.Battles.Execution.CharacterAbilityExecutionDTO;

namespace Game.Battles.Targets;

/// Selects the target and what is behind it.
public sealed class BattleAtomicActionTargetSelectionStrategyPiercingRange : BattleAtomicActionTargetSelectionStrategy
{
    public CharacterAbilityTargetType affectedTargetType { get; init; }
    /// <summary>
    /// Declared for 1 to 12 and passed to the map as it is. Content that leaves it out gets 1.
    /// </summary>
    [AllowedRange(1, 12)] public int size { get; init; } = 1;

    public override bool NeedsAim => true;
    public override CharacterAbilityTargetType? AffectedTargetType => affectedTargetType;
    public override float AbilityCalcRangeMultiplier => 1.35f;

    protected override void SelectCandidates(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets,
        IsTargetRelevant? isTargetRelevant, CharacterPositions actorPositions) =>
        dto.Utils.BattleMapManager.GetTargetsInPiercingRange(dto, affectedTargetType, size, isTargetRelevant, targets);

    /// <summary>
    /// Queries the area afresh instead of deriving it from the chosen targets, which aren't read.
    /// </summary>
    public override void SelectHighlights(CharacterAbilityExecutionDTO dto, IReadOnlyList<BattleMapTileData> targets, List<BattleMapTileData> highlights) =>
        dto.Utils.BattleMapManager.GetTargetsInPiercingRange(dto, affectedTargetType, size, null, highlights, shouldIgnoreValidity: true);
}
