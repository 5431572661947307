using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Statuses;
using Infrastructure.Content;

namespace Game.Battles.Conditions;

/// Base class of conditions about the ability's target. False without a target. powerMultiplier scales the calculated power of abilities with this condition.
public abstract class AbilityTargetCondition(float powerMultiplier) : PredictableStepCondition(powerMultiplier)
{
    protected abstract bool IsTargetFit(CharacterAbilityExecutionDTO dto, ICharacter target);

    public override bool CheckCondition(CharacterAbilityExecutionDTO dto) => dto.BattleActionOption.target is { } target && IsTargetFit(dto, target);
}

public sealed class BattleStepConditionIsTargetOfClass() : AbilityTargetCondition(0.2f)
{
    public CharacterClasses @class { get; init; }
    protected override bool IsTargetFit(CharacterAbilityExecutionDTO dto, ICharacter target) => target.ClassId == @class;
}

public sealed class BattleStepConditionIsTargetOfType() : AbilityTargetCondition(0.2f)
{
    public CharacterTypes type { get; init; }
    protected override bool IsTargetFit(CharacterAbilityExecutionDTO dto, ICharacter target) => target.Type == type;
}

public sealed class BattleStepConditionTargetHasShield() : AbilityTargetCondition(0.3f)
{
    public bool doesNotHave { get; init; }
    protected override bool IsTargetFit(CharacterAbilityExecutionDTO dto, ICharacter target) => target.CurrShields > 0 != doesNotHave;
}

/// True if the target has the status. The prediction is uncertain, since an earlier step may add or remove the status. The number scales the calculated power
/// of abilities with this condition.
public sealed class BattleStepConditionTargetHasStatus() : AbilityTargetCondition(0.33f)
{
    public required CharacterStatusBaseData status { get; init; }
    public bool doesNotHave { get; init; }

    protected override bool IsTargetFit(CharacterAbilityExecutionDTO dto, ICharacter target)
        => target.ContextData.HasStatusOrOvershadowingStatus(status) != doesNotHave;

    public override StepPredictionResult PredictCondition(CharacterAbilityExecutionDTO dto) =>
        CheckCondition(dto) ? StepPredictionResult.WillPass : StepPredictionResult.Unknown;
}

public sealed class BattleStepConditionTargetInRange() : AbilityTargetCondition(0.5f)
{
    public ConditionComparison isIn { get; init; }
    [AllowedRange(0, 12)] public int range { get; init; }

    protected override bool IsTargetFit(CharacterAbilityExecutionDTO dto, ICharacter target) => CheckCondition(dto, target, isIn, range);

    /// True if the distance between actor and target fits the range. For a large character, "within" checks its nearest tile, "exactly" any of its tiles.
    public static bool CheckCondition(CharacterAbilityExecutionDTO dto, ICharacter target, ConditionComparison comparison, int range)
    {
        var (nearest, isAnyExact) = (int.MaxValue, false);
        foreach (var from in dto.Utils.BattleMapManager.GetCharacterPositions(dto.Character).Positions)
            foreach (var to in dto.Utils.BattleMapManager.GetCharacterPositions(target).Positions)
            {
                var distance = IBattleMapManager.GetAirDistance(from, to);
                nearest = Math.Min(nearest, distance);
                isAnyExact |= distance == range;
            }
        return comparison == ConditionComparison.Exactly ? isAnyExact : comparison.Holds(nearest, range);
    }
}
