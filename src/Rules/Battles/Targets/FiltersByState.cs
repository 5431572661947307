/*
 * Checks a target's present state, such as health, shields, statuses and movement, through IsFit
 * of the common base class. The values are read at the moment of the check, so the same character
 * can pass in one action and fail in a later one. Where a filter has doesNotHave, the result is
 * compared with it by !=, which inverts the answer if the setting is true.
 */
using Game.Battles.Conditions;
using Game.Characters;
using Game.Characters.Statuses;
using Infrastructure.Content;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Targets;

public sealed class BattleAtomicActionTargetSelectionFilterHpIsLessThan : CharacterTargetFilterBase
{
    [AllowedRange(0, 100)] public int hpPercentage { get; init; }
    /// <summary>
    /// HealthPercentage is a fraction, so it is scaled to whole percents first. The limit itself
    /// fails: with hpPercentage 50, a character at 0.4 passes (40 &lt; 50) and one at 0.5 doesn't.
    /// </summary>
    protected override bool IsFit(ICharacter character) => character.HealthPercentage * 100 < hpPercentage;
}

public sealed class BattleAtomicActionTargetSelectionFilterHasBuffOrDebuff : CharacterTargetFilterBase
{
    public StatusEffectType statusEffectType { get; init; }
    public bool doesNotHave { get; init; }
    protected override bool IsFit(ICharacter character) => character.ContextData.HasStatusByType(statusEffectType) != doesNotHave;
}

public sealed class BattleAtomicActionTargetSelectionFilterHasStatus : CharacterTargetFilterBase
{
    public required CharacterStatusBaseData status { get; init; }
    public bool doesNotHave { get; init; }
    /// <summary>
    /// A status that overshadows the wanted one counts too, so with doesNotHave a character who
    /// only has the overshadowing one fails.
    /// </summary>
    protected override bool IsFit(ICharacter character) => character.ContextData.HasStatusOrOvershadowingStatus(status) != doesNotHave;
}

public sealed class BattleAtomicActionTargetSelectionFilterHasShields : CharacterTargetFilterBase
{
    public bool doesNotHave { get; init; }
    /// <summary>
    /// With 30 shields, true != false passes by default, and true != true fails if doesNotHave is
    /// set.
    /// </summary>
    protected override bool IsFit(ICharacter character) => character.CurrShields > 0 != doesNotHave;
}

public sealed class BattleAtomicActionTargetSelectionFilterHasMovementType : CharacterTargetFilterBase
{
    public CharacterMoveType movementType { get; init; }
    protected override bool IsFit(ICharacter character) => character.MovementType == movementType;
}

public sealed class BattleAtomicActionTargetSelectionFilterTargetMovementAmount : CharacterTargetFilterBase
{
    public ConditionComparison comparison { get; init; }
    public int amount { get; init; }
    /// <summary>
    /// The order of arguments matters: the character's range comes first and amount is what it is
    /// compared with.
    /// </summary>
    protected override bool IsFit(ICharacter character) => comparison.Holds(character.CurrentMoveRange, amount);
}

/// <summary>
/// Recognised by a modifier and not by type, so a character passes only while he holds it.
/// </summary>
public sealed class BattleAtomicActionTargetSelectionFilterIsReanimated : CharacterTargetFilterBase
{
    protected override bool IsFit(ICharacter character) => character.ContextData.HoldsModifier(ModifierType.Reanimated);
}
