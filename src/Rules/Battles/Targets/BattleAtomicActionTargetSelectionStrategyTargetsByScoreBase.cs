/*
 * Ranks the candidates of a mass range query by a score, lowest first, so that the preferred
 * target stands at the front of the list. Subclasses supply the score from a value of the
 * character, negated if the highest should win, or, for the nearest target, from the path to the
 * tile. SelectCandidates sorts but doesn't shorten the list, so code that wants the best target
 * has to take the first entry, as FindOwnTarget does.
 */
using System.Runtime.InteropServices;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Characters;
using Game.Characters.Abilities;
using static Game.Battles.Execution.CharacterAbilityExecutionDTO;

namespace Game.Battles.Targets;

/// Base class of strategies that select the target with the lowest score. Of equal ones, the one that acts first.
public abstract class BattleAtomicActionTargetSelectionStrategyTargetsByScoreBase : BattleAtomicActionTargetSelectionStrategy
{
    public CharacterAbilityTargetType affectedTargetType { get; init; }
    public bool shouldIncludeSelf { get; init; }

    public override CharacterAbilityTargetType? AffectedTargetType => affectedTargetType;
    public override bool IsSingleTargetStrategy(CharacterAbilityExecutionDTO dto) => true;
    protected override bool AreTilesChosenFromActor => false;

    /// <summary>
    /// Works directly on dto.Targets, so the contents of that list change. Returns null if no
    /// target is left or no character stands on the first tile.
    /// </summary>
    public override ICharacter? FindOwnTarget(CharacterAbilityExecutionDTO dto, IsTargetRelevant isTargetRelevant)
    {
        SelectPredictionTargets(dto, dto.Targets, isTargetRelevant);
        return dto.Targets is [var first, ..] ? dto.Utils.BattleMapManager.GetCharacterOnTile(first.Position) : null;
    }

    /// <summary>
    /// The lowest value wins, so subclasses that look for the highest return the negative: attacks
    /// of 50 and 80 become -50 and -80, and 80 comes first.
    /// </summary>
    protected abstract float ScoreOf(ICharacter character);

    /// <summary>
    /// The sort calls this overload, so a subclass that needs the tile or the battle overrides it
    /// instead. A tile without a character gets float.MaxValue and goes behind those with lower
    /// scores.
    /// </summary>
    protected virtual float ScoreOf(CharacterAbilityExecutionDTO dto, BattleMapTileData tile) =>
        dto.Utils.BattleMapManager.GetCharacterOnTile(tile.Position) is { } character ? ScoreOf(character) : float.MaxValue;

    protected override void SelectCandidates(CharacterAbilityExecutionDTO dto,
        List<BattleMapTileData> targets, IsTargetRelevant? isTargetRelevant, CharacterPositions actorPositions)
    {
        dto.Utils.BattleMapManager.GetTargetsInMassRange(dto, affectedTargetType, !shouldIncludeSelf, isTargetRelevant, targets);
        // The index is there because Span.Sort isn't stable. Tuples compare by Score and then by
        // Index, so equal scores keep the order in which the query returned them, and the rule for
        // ties rests on that order. Scores 3, 1, 1 end up as indices 1, 2, 0.
        Span<(float Score, int Index)> scores = stackalloc (float, int)[targets.Count];
        for (var i = 0; i < scores.Length; i++) scores[i] = (ScoreOf(dto, targets[i]), i);
        // Sorts the scores as keys and moves the targets along with them. The span lies over the
        // list's own storage, so the list itself is reordered, and nothing may be added or removed
        // while the span is in use.
        scores.Sort(CollectionsMarshal.AsSpan(targets));
    }
}

public sealed class BattleAtomicActionTargetSelectionStrategyHighestAtkTarget : BattleAtomicActionTargetSelectionStrategyTargetsByScoreBase
{
    protected override float ScoreOf(ICharacter character) => -character.Attack;
}

public sealed class BattleAtomicActionTargetSelectionStrategyHighestDefTarget : BattleAtomicActionTargetSelectionStrategyTargetsByScoreBase
{
    protected override float ScoreOf(ICharacter character) => -character.Defense;
}

/// <summary>
/// Ranks by the share of health, so 90 of 100 comes before 400 of 1000.
/// </summary>
public sealed class BattleAtomicActionTargetSelectionStrategyHighestHpTarget : BattleAtomicActionTargetSelectionStrategyTargetsByScoreBase
{
    protected override float ScoreOf(ICharacter character) => -character.HealthPercentage;
}

public sealed class BattleAtomicActionTargetSelectionStrategyHighestPowerRatingTarget : BattleAtomicActionTargetSelectionStrategyTargetsByScoreBase
{
    protected override float ScoreOf(ICharacter character) => -character.Power;
}

/// <summary>
/// Ranks by health points, so 90 of 100 comes before 400 of 1000, while LowestHpTarget would prefer
/// the latter.
/// </summary>
public sealed class BattleAtomicActionTargetSelectionStrategyLowestAbsoluteHpTarget : BattleAtomicActionTargetSelectionStrategyTargetsByScoreBase
{
    protected override float ScoreOf(ICharacter character) => character.CurrHealth;
}

public sealed class BattleAtomicActionTargetSelectionStrategyLowestHpTarget : BattleAtomicActionTargetSelectionStrategyTargetsByScoreBase
{
    protected override float ScoreOf(ICharacter character) => character.HealthPercentage;
}

public sealed class BattleAtomicActionTargetSelectionStrategyLowestPowerRatingTarget : BattleAtomicActionTargetSelectionStrategyTargetsByScoreBase
{
    protected override float ScoreOf(ICharacter character) => character.Power;
}

/// Selects the target with the shortest path. For a dragon, which isn't on the walkable area, the straight distance.
public sealed class BattleAtomicActionTargetSelectionStrategyNearestTarget : BattleAtomicActionTargetSelectionStrategyTargetsByScoreBase
{
    /// <summary>
    /// Only fulfils the abstract declaration. The sort doesn't reach it, since the overload below
    /// replaces the one that calls it.
    /// </summary>
    protected override float ScoreOf(ICharacter character) => 0;

    protected override float ScoreOf(CharacterAbilityExecutionDTO dto, BattleMapTileData tile)
    {
        var (map, actor) = (dto.Utils.BattleMapManager, dto.Character);
        var moveType = actor.IsDragon ? CharacterMoveType.Fly : actor.MovementType;
        // A target for which the map returns null goes to the end but stays in the list, so it can
        // still be chosen if no other has a path.
        return map.GetMovementPath(actor, map.GetCharacterPositions(actor).Origin, tile.Position, moveType, true, MovementStoppingTilesEffects.Ignore)
            ?? float.MaxValue;
    }
}
