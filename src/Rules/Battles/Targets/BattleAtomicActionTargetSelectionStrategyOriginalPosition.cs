/*
 * Turns the actor's recorded movement into a target: it looks up his start position in the current
 * delta and adds the map tile at its origin. Neither affectedTargetType nor isTargetRelevant
 * influences this choice.
 */
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Characters.Abilities;
using static Game.Battles.Execution.CharacterAbilityExecutionDTO;

namespace Game.Battles.Targets;

/// Selects the tile from which the actor has moved in this action.
public sealed class BattleAtomicActionTargetSelectionStrategyOriginalPosition : BattleAtomicActionTargetSelectionStrategy
{
    public CharacterAbilityTargetType affectedTargetType { get; init; }

    public override CharacterAbilityTargetType? AffectedTargetType => affectedTargetType;
    public override bool IsSingleTargetStrategy(CharacterAbilityExecutionDTO dto) => true;

    protected override void SelectCandidates(CharacterAbilityExecutionDTO dto,
        List<BattleMapTileData> targets, IsTargetRelevant? isTargetRelevant, CharacterPositions actorPositions)
    {
        targets.Clear();
        // A missing position delta and a null Start both fail the first pattern, and && then skips
        // the tile lookup. The list stays empty in these cases.
        if (dto.Utils.DeltaManager.Delta.CharacterPositionDelta?.GetValueOrDefault(dto.Character).Start is { } start
            && dto.Utils.BattleMapManager.GetTileData(start.Origin) is { } tile) targets.Add(tile);
    }

    /// <summary>
    /// False even for a tile compared with itself, so a search for duplicates finds none.
    /// </summary>
    protected override bool AreTargetsTheSame(CharacterAbilityExecutionDTO dto, BattleMapTileData one, BattleMapTileData other) => false;
}
