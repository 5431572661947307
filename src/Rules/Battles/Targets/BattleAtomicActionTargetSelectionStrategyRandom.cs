/*
 * Draws random targets in three steps: the mass range query fills the list with candidates,
 * ShuffleTargets mixes it and FilterTargets cuts it to amount. The cut keeps the front of the
 * list, so the choice is only random if the shuffle has run before it.
 */
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Characters.Abilities;
using static Game.Battles.Execution.CharacterAbilityExecutionDTO;

namespace Game.Battles.Targets;

/// Selects random targets of the type `affectedTargetType` on the whole battle map, at any distance from the actor.
public sealed class BattleAtomicActionTargetSelectionStrategyRandom : BattleAtomicActionTargetSelectionStrategy
{
    public CharacterAbilityTargetType affectedTargetType { get; init; }

    /// The number of targets. 0 for all.
    public int amount { get; init; } = 1;
    public bool allowSelf { get; init; }
    /// <summary>
    /// Makes the strategy count as single-target although amount isn't 1. The number of tiles
    /// selected stays the same.
    /// </summary>
    public bool treatAsSingleTarget { get; init; }

    public override CharacterAbilityTargetType? AffectedTargetType => affectedTargetType;
    public override bool IsSingleTargetStrategy(CharacterAbilityExecutionDTO dto) => amount == 1 || treatAsSingleTarget;
    protected override bool AreTilesChosenFromActor => false;

    /// <summary>
    /// The query expects a flag for exclusion, hence the negation: with the default allowSelf of
    /// false, it is told to leave the actor out.
    /// </summary>
    protected override void SelectCandidates(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets,
        IsTargetRelevant? isTargetRelevant, CharacterPositions actorPositions) =>
        dto.Utils.BattleMapManager.GetTargetsInMassRange(dto, affectedTargetType, !allowSelf, isTargetRelevant, targets);

    protected override void ShuffleTargets(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets) => targets.Shuffle(dto.Utils.Random);

    protected override void FilterTargets(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets)
    {
        base.FilterTargets(dto, targets);
        // Comes after the base filter, so that tiles dropped there don't use up places. With
        // amount 2 and 5 tiles left, RemoveRange(2, 3) keeps the first two.
        if (amount > 0 && targets.Count > amount) targets.RemoveRange(amount, targets.Count - amount);
    }
}
