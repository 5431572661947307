using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Characters;
using Game.Characters.Abilities;
using Infrastructure.Content;
using static Game.Battles.Execution.CharacterAbilityExecutionDTO;

namespace Game.Battles.Targets;

/// Base class of strategies that select all targets of the type `affectedTargetType` within a distance from the actor or from other tiles, see GetOrigins.
public abstract class BattleAtomicActionTargetSelectionStrategyArea : BattleAtomicActionTargetSelectionStrategy
{
    public CharacterAbilityTargetType affectedTargetType { get; init; }
    public bool shouldShuffleTargets { get; init; }

    public override CharacterAbilityTargetType? AffectedTargetType => affectedTargetType;

    protected abstract int Range(CharacterAbilityExecutionDTO dto);
    protected abstract bool ShouldIncludeOrigin { get; }
    protected virtual bool ShouldIgnoreBlocks => true;
    protected virtual CharacterPositions GetOrigins(CharacterAbilityExecutionDTO dto, CharacterPositions actorPositions) => actorPositions;

    protected override void SelectCandidates(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets,
        IsTargetRelevant? isTargetRelevant, CharacterPositions actorPositions) =>
        dto.Utils.BattleMapManager.GetTargetsInAoeRange(dto, GetOrigins(dto, actorPositions), Range(dto),
            affectedTargetType, ShouldIncludeOrigin, ShouldIgnoreBlocks, isTargetRelevant, targets);

    public override void SelectHighlights(CharacterAbilityExecutionDTO dto, IReadOnlyList<BattleMapTileData> targets, List<BattleMapTileData> highlights) =>
        dto.Utils.BattleMapManager.GetTargetsInAoeRange(dto, GetOrigins(dto, dto.Utils.BattleMapManager.GetCharacterPositions(dto.Character)), Range(dto),
            affectedTargetType, ShouldIncludeOrigin, ShouldIgnoreBlocks, null, highlights, shouldIgnoreValidity: true);

    protected override void ShuffleTargets(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets)
    {
        if (shouldShuffleTargets) targets.Shuffle(dto.Utils.Random);
    }
}

/// Selects all targets of the type `affectedTargetType` that are within the actor's current range, his stat SkillRange.
public class BattleAtomicActionTargetSelectionStrategyAllWithinRange : BattleAtomicActionTargetSelectionStrategyArea
{
    public override float AbilityCalcRangeMultiplier => 1.7f;
    protected override bool ShouldIncludeOrigin => true;
    protected override int Range(CharacterAbilityExecutionDTO dto) => dto.Character.CurrentSkillRange;
}

/// Selects the possible targets, for example enemies, that can be reached from the actor in at most `range` steps.
public sealed class BattleAtomicActionTargetSelectionStrategyAdjacent : BattleAtomicActionTargetSelectionStrategyAllWithinRange
{
    public bool shouldIncludeSelf { get; init; } = true;
    [AllowedRange(0, 12)] public int range { get; init; } = 1;

    public override float AbilityCalcRangeMultiplier => 1.3f;
    protected override bool ShouldIncludeOrigin => shouldIncludeSelf;
    protected override bool ShouldIgnoreBlocks => false;
    protected override int Range(CharacterAbilityExecutionDTO dto) => range;

    /// Excludes the tile on which the actor stands, unless shouldIncludeSelf is set. While a move is only predicted, that is still the tile from which he
    /// starts.
    protected override void FilterTargets(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets)
    {
        for (var i = targets.Count - 1; i >= 0 && !shouldIncludeSelf; i--)
            if (dto.Utils.BattleMapManager.GetCharacterOnTile(targets[i].Position) == dto.Character) targets.RemoveAt(i);
        base.FilterTargets(dto, targets);
    }
}

/// Selects the targets of the chosen type, such as enemies, that are at most aoeSize tiles away from the target tile.
public sealed class BattleAtomicActionTargetSelectionStrategyAoe : BattleAtomicActionTargetSelectionStrategyArea
{
    [AllowedRange(1, 12)] public int aoeSize { get; init; } = 1;
    public bool shouldIncludeTarget { get; init; } = true;

    public override bool NeedsAim => true;
    public override float AbilityCalcRangeMultiplier => 1.5f;
    protected override bool AreTilesChosenFromActor => false;
    protected override bool ShouldIncludeOrigin => shouldIncludeTarget;
    protected override int Range(CharacterAbilityExecutionDTO dto) => aoeSize;

    protected override CharacterPositions GetOrigins(CharacterAbilityExecutionDTO dto, CharacterPositions actorPositions)
    {
        var target = dto.BattleActionOption.targetPosition;
        return dto.Utils.BattleMapManager.GetCharacterOnTile(target) is { IsBigCharacter: true } giant
            ? dto.Utils.BattleMapManager.GetCharacterPositions(giant)
            : dto.Utils.BattleMapManager.Area.PlaceAt(target);
    }
}
