/*
 * Collects targets with the map's mass range query, which is given a target type but no position
 * or range. Shuffling is a separate step that only acts if shouldShuffleTargets is set, and
 * highlighting covers the whole map instead of the tiles found.
 */
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Characters.Abilities;
using static Game.Battles.Execution.CharacterAbilityExecutionDTO;

namespace Game.Battles.Targets;

/// Selects all characters of the type `affectedTargetType`, such as enemies, regardless of their position.
public sealed class BattleAtomicActionTargetSelectionStrategyMass : BattleAtomicActionTargetSelectionStrategy
{
    public CharacterAbilityTargetType affectedTargetType { get; init; }
    public bool shouldExcludeSelf { get; init; }
    public bool shouldShuffleTargets { get; init; }

    public override CharacterAbilityTargetType? AffectedTargetType => affectedTargetType;
    public override float AbilityCalcRangeMultiplier => 4;
    protected override bool AreTilesChosenFromActor => false;

    protected override void SelectCandidates(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets,
        IsTargetRelevant? isTargetRelevant, CharacterPositions actorPositions) =>
        dto.Utils.BattleMapManager.GetTargetsInMassRange(dto, affectedTargetType, shouldExcludeSelf, isTargetRelevant, targets);

    /// <summary>
    /// Shuffles the list in place with the battle's Random. With the setting off, this step leaves
    /// the order as it was and draws no random numbers.
    /// </summary>
    protected override void ShuffleTargets(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets)
    {
        if (shouldShuffleTargets) targets.Shuffle(dto.Utils.Random);
    }

    public override void SelectHighlights(CharacterAbilityExecutionDTO dto, IReadOnlyList<BattleMapTileData> targets, List<BattleMapTileData> highlights)
    {
        // AddRange appends, so tiles left in the caller's list would otherwise stay highlighted or
        // appear twice.
        highlights.Clear();
        highlights.AddRange(dto.Utils.BattleMapManager.BattleMapData.TileList);
    }
}
