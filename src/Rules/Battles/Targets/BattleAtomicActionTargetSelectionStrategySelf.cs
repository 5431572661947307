/*
 * Targets the actor himself by having the map add his tile data to the emptied list, provided that
 * he passes the relevance check.
 */
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.States;
using static Game.Battles.Execution.CharacterAbilityExecutionDTO;

namespace Game.Battles.Targets;

public sealed class BattleAtomicActionTargetSelectionStrategySelf : BattleAtomicActionTargetSelectionStrategy
{
    protected override bool AreTilesChosenFromActor => false;
    public override bool IsSingleTargetStrategy(CharacterAbilityExecutionDTO dto) => true;

    protected override void SelectCandidates(CharacterAbilityExecutionDTO dto,
        List<BattleMapTileData> targets, IsTargetRelevant? isTargetRelevant, CharacterPositions actorPositions)
    {
        targets.Clear();
        // Without a check, the result of Invoke is null, which isn't false and so passes. Only an
        // explicit false leaves the list empty.
        if (isTargetRelevant?.Invoke(dto, dto.Character) != false) dto.Utils.BattleMapManager.GetTileData(dto.Character, targets);
    }

    /// <summary>
    /// Compares the characters on the tiles, so two tiles of the same character count as one
    /// target.
    /// </summary>
    protected override bool AreTargetsTheSame(CharacterAbilityExecutionDTO dto, BattleMapTileData one, BattleMapTileData other)
        => HaveSameCharacter(dto, one, other);
}
