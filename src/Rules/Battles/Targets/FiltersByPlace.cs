/*
 * Checks a target by his relation to others in the battle: his neighbours, his distance and who
 * summoned him. These filters need the battle's utilities or the acting character from dto, so
 * they derive from the general filter class and not from CharacterTargetFilterBase.
 */
using Game.Battles.Conditions;
using Game.Battles.Execution;
using Game.Characters;
using Infrastructure.Content;

namespace Game.Battles.Targets;

/// Checks for neighbours. Allies and enemies are relative to the target. "Self" never matches, since no character is its own neighbour.
public sealed class BattleAtomicActionTargetSelectionFilterIsAdjacentToCharacter : BattleAtomicActionTargetSelectionFilter
{
    public bool isNotAdjacent { get; init; }
    public ConditionCharacterTeam to { get; init; }

    public override bool DependsOnActorTile => false;

    /// <summary>
    /// The &gt; is evaluated before the !=, so this compares "has a neighbour" with isNotAdjacent.
    /// If that is true, 0 neighbours pass (false != true) and 2 fail (true != true). Self is ruled
    /// out first and so fails with either setting.
    /// </summary>
    public override bool IsTargetValid(ICharacter character, CharacterAbilityExecutionDTO dto) =>
        to != ConditionCharacterTeam.Self && to.CountAdjacent(character, dto.Utils) > 0 != isNotAdjacent;
}

public sealed class BattleAtomicActionTargetSelectionFilterTargetInRange : BattleAtomicActionTargetSelectionFilter
{
    public ConditionComparison isIn { get; init; }
    [AllowedRange(0, 12)] public int range { get; init; }

    public override bool DependsOnActorTile => false;

    /// <summary>
    /// Shares its rule with the battle step condition, so a change there also changes which targets
    /// pass here.
    /// </summary>
    public override bool IsTargetValid(ICharacter character, CharacterAbilityExecutionDTO dto) =>
        BattleStepConditionTargetInRange.CheckCondition(dto, character, isIn, range);
}

public sealed class BattleAtomicActionTargetSelectionFilterWereSummonedByThisHero : BattleAtomicActionTargetSelectionFilter
{
    public override bool DependsOnActorTile => false;

    /// <summary>
    /// The parent must be the acting character himself; a target summoned by one of his allies
    /// fails.
    /// </summary>
    public override bool IsTargetValid(ICharacter character, CharacterAbilityExecutionDTO dto) =>
        dto.Utils.BattleState.GetSpawnParent(character) == dto.Character;
}
