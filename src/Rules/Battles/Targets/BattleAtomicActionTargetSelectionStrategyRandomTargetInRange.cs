/*
 * Picks targets from an area around the actor whose radius is his move range plus his skill range.
 * The candidates are shuffled and then cut to amount, and this order matters, since the cut keeps
 * the front of the list.
 */
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Characters;
using Game.Characters.Abilities;
using static Game.Battles.Execution.CharacterAbilityExecutionDTO;

namespace Game.Battles.Targets;

/// Selects random targets among those that the actor could reach in this turn.
public sealed class BattleAtomicActionTargetSelectionStrategyRandomTargetInRange : BattleAtomicActionTargetSelectionStrategy
{
    public CharacterAbilityTargetType affectedTargetType { get; init; }

    /// The number of targets. 0 for all.
    public int amount { get; init; }
    /// <summary>
    /// Only makes a difference for actors who walk, since obstacles are ignored for the other
    /// movement types anyway.
    /// </summary>
    public bool ignoreObstacles { get; init; }

    public override CharacterAbilityTargetType? AffectedTargetType => affectedTargetType;
    /// <summary>
    /// With amount 0 the strategy doesn't count as single-target, even if just one target happens
    /// to be in range.
    /// </summary>
    public override bool IsSingleTargetStrategy(CharacterAbilityExecutionDTO dto) => amount == 1;
    protected override bool AreTilesChosenFromActor => false;

    protected override void SelectCandidates(CharacterAbilityExecutionDTO dto,
        List<BattleMapTileData> targets, IsTargetRelevant? isTargetRelevant, CharacterPositions actorPositions)
    {
        var actor = dto.Character;
        // A move range of 3 and a skill range of 2 give a range of 5. The centre is the position
        // that the map manager holds for the actor, not the actorPositions argument.
        dto.Utils.BattleMapManager.GetTargetsInAoeRange(dto, dto.Utils.BattleMapManager.GetCharacterPositions(actor),
            actor.CurrentMoveRange + actor.CurrentSkillRange,
            affectedTargetType, false, ignoreObstacles || actor.MovementType != CharacterMoveType.Walk, isTargetRelevant, targets);
    }

    protected override void ShuffleTargets(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets) => targets.Shuffle(dto.Utils.Random);

    protected override void FilterTargets(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets)
    {
        base.FilterTargets(dto, targets);
        // Runs after the base filter, so that dropped tiles don't use up places. With amount 1 and
        // 4 tiles left, RemoveRange(1, 3) keeps just the first.
        if (amount > 0 && targets.Count > amount) targets.RemoveRange(amount, targets.Count - amount);
    }
}
