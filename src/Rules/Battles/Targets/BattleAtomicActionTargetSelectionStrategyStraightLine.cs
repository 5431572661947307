/*
 * Gets a row or column from the map's straight line query, for the effect as well as for the
 * highlights. Both calls translate lineType into the map's flag for vertical lines and have to
 * agree, or the preview would show another line than the one affected.
 */
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Characters.Abilities;
using static Game.Battles.Execution.CharacterAbilityExecutionDTO;

namespace Game.Battles.Targets;

/// Selects the target's whole row or column, depending on lineType.
public sealed class BattleAtomicActionTargetSelectionStrategyStraightLine : BattleAtomicActionTargetSelectionStrategy
{
    public enum LineTypes { Horizontal, Vertical }

    public CharacterAbilityTargetType affectedTargetType { get; init; }
    /// <summary>
    /// Defaults to Horizontal, the first enum value, so reordering the enum changes what content
    /// without this setting does.
    /// </summary>
    public LineTypes lineType { get; init; }

    public override bool NeedsAim => true;
    public override CharacterAbilityTargetType? AffectedTargetType => affectedTargetType;
    public override float AbilityCalcRangeMultiplier => 1.5f;
    protected override bool AreTilesChosenFromActor => false;

    /// <summary>
    /// Whatever isn't Vertical is passed as false, so a third line type would be treated as
    /// horizontal.
    /// </summary>
    protected override void SelectCandidates(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets,
        IsTargetRelevant? isTargetRelevant, CharacterPositions actorPositions) =>
        dto.Utils.BattleMapManager.GetTargetsInStraightLine(dto, affectedTargetType, lineType == LineTypes.Vertical, isTargetRelevant, targets);

    /// <summary>
    /// Without a relevance check, the line shown doesn't shrink with the filter on targets.
    /// </summary>
    public override void SelectHighlights(CharacterAbilityExecutionDTO dto, IReadOnlyList<BattleMapTileData> targets, List<BattleMapTileData> highlights) =>
        dto.Utils.BattleMapManager.GetTargetsInStraightLine(dto, affectedTargetType,
            lineType == LineTypes.Vertical, null, highlights, shouldIgnoreValidity: true);
}
