/*
 * Asks the battle map for the tiles between the actor and the aimed target, once for those an
 * action affects and once for those to highlight. Both queries fill the list they are given and
 * share affectedTargetType, so a change to one usually has to be made in the other too.
 */
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Characters.Abilities;
using static Game.Battles.Execution.CharacterAbilityExecutionDTO;

namespace Game.Battles.Targets;

/// Selects the target and all tiles on the line from the actor to it that contain what affectedTargetType names, for example enemies.
public sealed class BattleAtomicActionTargetSelectionStrategyLineToTarget : BattleAtomicActionTargetSelectionStrategy
{
    public CharacterAbilityTargetType affectedTargetType { get; init; }

    public override bool NeedsAim => true;
    public override CharacterAbilityTargetType? AffectedTargetType => affectedTargetType;
    public override float AbilityCalcRangeMultiplier => 1.3f;

    protected override void SelectCandidates(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets,
        IsTargetRelevant? isTargetRelevant, CharacterPositions actorPositions) =>
        dto.Utils.BattleMapManager.GetTargetsInLineToTarget(dto, affectedTargetType, isTargetRelevant, targets);

    /// <summary>
    /// Passes no relevance check and ignores validity, so the highlighted line doesn't depend on
    /// the filter that SelectCandidates hands over. The targets already chosen aren't read.
    /// </summary>
    public override void SelectHighlights(CharacterAbilityExecutionDTO dto, IReadOnlyList<BattleMapTileData> targets, List<BattleMapTileData> highlights) =>
        dto.Utils.BattleMapManager.GetTargetsInLineToTarget(dto, affectedTargetType, null, highlights, shouldIgnoreValidity: true);
}
