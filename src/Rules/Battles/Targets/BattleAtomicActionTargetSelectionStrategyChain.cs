/*
 * Leaves the search for the chain to the map manager, then lets the base class merge tiles, put
 * valid targets first and apply the filter.
 */
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Characters.Abilities;
using Infrastructure.Content;
using static Game.Battles.Execution.CharacterAbilityExecutionDTO;

namespace Game.Battles.Targets;

/// Selects a chain of neighbouring targets.
public sealed class BattleAtomicActionTargetSelectionStrategyChain : BattleAtomicActionTargetSelectionStrategy
{
    public CharacterAbilityTargetType affectedTargetType { get; init; }
    [AllowedRange(1, 12)] public int chainSize { get; init; } = 1;

    public override bool NeedsAim => true;
    /// <summary>
    /// Not null, so the base class empties the list if no candidate is a valid target of this type.
    /// </summary>
    public override CharacterAbilityTargetType? AffectedTargetType => affectedTargetType;
    public override float AbilityCalcRangeMultiplier => 2;
    protected override bool AreTilesChosenFromActor => false;

    /// <summary>
    /// Ignores actorPositions, so a prediction differs from the real selection only by what the dto
    /// holds.
    /// </summary>
    protected override void SelectCandidates(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets,
        IsTargetRelevant? isTargetRelevant, CharacterPositions actorPositions) =>
        dto.Utils.BattleMapManager.GetTargetsInChainRange(dto, affectedTargetType, chainSize, isTargetRelevant, targets);
}
