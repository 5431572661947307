/*
 * Takes target tiles from lists that the dto already holds instead of searching the map. The base
 * class copies the relevant tiles, while each subclass names the list and the matching
 * single-target flag. AffectedTargetType stays null, so tiles are neither merged per character nor
 * checked for validity again, and only the optional filter removes more.
 */
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.States;
using static Game.Battles.Execution.CharacterAbilityExecutionDTO;

namespace Game.Battles.Targets;

/// Base class of strategies that reuse the targets of an earlier action of the same ability.
public abstract class BattleAtomicActionTargetSelectionStrategyEarlierTargets : BattleAtomicActionTargetSelectionStrategy
{
    protected override bool AreTilesChosenFromActor => false;

    protected abstract IReadOnlyList<BattleMapTileData> GetEarlierTargets(CharacterAbilityExecutionDTO dto);

    protected override void SelectCandidates(CharacterAbilityExecutionDTO dto,
        List<BattleMapTileData> targets, IsTargetRelevant? isTargetRelevant, CharacterPositions actorPositions)
    {
        // Whatever the caller's list held is dropped, so without earlier targets the result is
        // empty.
        targets.Clear();
        var earlier = GetEarlierTargets(dto);
        // Relevance is judged by who stands on the tile now, possibly nobody. Without a predicate
        // the comparison is null != false, which keeps each tile. If it rejects the second of
        // three tiles, the first and third remain in order.
        for (var i = 0; i < earlier.Count; i++)
            if (isTargetRelevant?.Invoke(dto, dto.Utils.BattleMapManager.GetCharacterOnTile(earlier[i].Position)) != false) targets.Add(earlier[i]);
    }
}

public sealed class BattleAtomicActionTargetSelectionStrategyPreviousTargetsInStep : BattleAtomicActionTargetSelectionStrategyEarlierTargets
{
    public override bool IsSingleTargetStrategy(CharacterAbilityExecutionDTO dto) => dto.IsPreviousActionInStepTargetingSingle;
    protected override IReadOnlyList<BattleMapTileData> GetEarlierTargets(CharacterAbilityExecutionDTO dto) => dto.PreviousTargetsInStep;
}

public sealed class BattleAtomicActionTargetSelectionStrategyPreviousTargetsInAbility : BattleAtomicActionTargetSelectionStrategyEarlierTargets
{
    public override bool IsSingleTargetStrategy(CharacterAbilityExecutionDTO dto) => dto.IsPreviousActionInAbilityTargetingSingle;
    protected override IReadOnlyList<BattleMapTileData> GetEarlierTargets(CharacterAbilityExecutionDTO dto) => dto.PreviousTargetsInAbility;
}

public sealed class BattleAtomicActionTargetSelectionStrategySavedTargets : BattleAtomicActionTargetSelectionStrategyEarlierTargets
{
    /// <summary>
    /// Must describe the same action as the list below, because this strategy sets no limit on
    /// targets itself.
    /// </summary>
    public override bool IsSingleTargetStrategy(CharacterAbilityExecutionDTO dto) => dto.IsSavedActionTargetingSingle;
    protected override IReadOnlyList<BattleMapTileData> GetEarlierTargets(CharacterAbilityExecutionDTO dto) => dto.SavedTargets;
}
