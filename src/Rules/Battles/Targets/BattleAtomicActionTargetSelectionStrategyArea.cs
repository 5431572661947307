using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Characters;
using Game.Characters.Abilities;
using static Game.Battles.Execution.CharacterAbilityExecutionDTO;

namespace Game.Battles.Targets;

/// Everything within some steps of a place.
public abstract class BattleAtomicActionTargetSelectionStrategyArea : BattleAtomicActionTargetSelectionStrategy
{
    public CharacterAbilityTargetType affectedTargetType { get; init; }
    public bool shouldShuffleTargets { get; init; }

    public override CharacterAbilityTargetType? AffectedTargetType => affectedTargetType;

    protected abstract int Range(CharacterAbilityExecutionDTO dto);
    protected abstract bool ShouldIncludeOrigin { get; }
    protected virtual bool ShouldIgnoreBlocks => true;
    protected virtual ICharacter? FindCenter(CharacterAbilityExecutionDTO dto) => dto.Character;
    protected virtual CharacterPositions GetOrigins(CharacterAbilityExecutionDTO dto, CharacterPositions actorPositions) => actorPositions;

    protected override void SelectCandidates(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets, IsTargetRelevant? isTargetRelevant, CharacterPositions actorPositions) =>
        dto.Utils.BattleMapManager.GetTargetsInAoeRange(dto, GetOrigins(dto, actorPositions), Range(dto), affectedTargetType, ShouldIncludeOrigin, ShouldIgnoreBlocks, isTargetRelevant, targets);

    public override void SelectHighlights(CharacterAbilityExecutionDTO dto, IReadOnlyList<BattleMapTileData> targets, List<BattleMapTileData> highlights) =>
        dto.Utils.BattleMapManager.GetTargetsInAoeRange(dto, GetOrigins(dto, dto.Utils.BattleMapManager.GetCharacterPositions(dto.Character)), Range(dto),
            affectedTargetType, ShouldIncludeOrigin, ShouldIgnoreBlocks, null, highlights, shouldIgnoreValidity: true);

    protected override void Mix(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets)
    {
        if (shouldShuffleTargets) targets.Shuffle(dto.Utils.Random);
    }

    /// A giant has tiles beside its own, and the actor may be found where it still stands.
    protected override void FilterTargets(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets)
    {
        var spared = ShouldIncludeOrigin ? null : FindCenter(dto);
        for (var i = targets.Count - 1; i >= 0 && spared != null; i--)
            if (dto.Utils.BattleMapManager.GetCharacterOnTile(targets[i].Position) == spared) targets.RemoveAt(i);
        base.FilterTargets(dto, targets);
    }
}

/// As far as the actor's abilities reach.
public class BattleAtomicActionTargetSelectionStrategyAllWithinRange : BattleAtomicActionTargetSelectionStrategyArea
{
    public override float AbilityCalcRangeMultiplier => 1.7f;
    protected override bool ShouldIncludeOrigin => true;
    protected override int Range(CharacterAbilityExecutionDTO dto) => dto.Character.CurrentSkillRange;
}

/// Around the actor, as far as one can walk.
public sealed class BattleAtomicActionTargetSelectionStrategyAdjacent : BattleAtomicActionTargetSelectionStrategyAllWithinRange
{
    public bool shouldIncludeSelf { get; init; } = true;
    public int range { get; init; } = 1;

    public override float AbilityCalcRangeMultiplier => 1.3f;
    protected override bool ShouldIncludeOrigin => shouldIncludeSelf;
    protected override bool ShouldIgnoreBlocks => false;
    protected override int Range(CharacterAbilityExecutionDTO dto) => range;
}

/// Around the tile that was aimed at.
public sealed class BattleAtomicActionTargetSelectionStrategyAoe : BattleAtomicActionTargetSelectionStrategyArea
{
    public int aoeSize { get; init; } = 1;
    public bool shouldIncludeTarget { get; init; } = true;

    public override bool NeedsAim => true;
    public override float AbilityCalcRangeMultiplier => 1.5f;
    protected override bool AreTilesChosenFromActor => false;
    protected override bool ShouldIncludeOrigin => shouldIncludeTarget;
    protected override int Range(CharacterAbilityExecutionDTO dto) => aoeSize;

    protected override ICharacter? FindCenter(CharacterAbilityExecutionDTO dto) => dto.Utils.BattleMapManager.GetCharacterOnTile(dto.BattleActionOption.targetPosition);

    protected override CharacterPositions GetOrigins(CharacterAbilityExecutionDTO dto, CharacterPositions actorPositions) => FindCenter(dto) is { IsBigCharacter: true } giant
        ? dto.Utils.BattleMapManager.GetCharacterPositions(giant)
        : dto.Utils.BattleMapManager.Area.PlaceAt(dto.BattleActionOption.targetPosition);
}
