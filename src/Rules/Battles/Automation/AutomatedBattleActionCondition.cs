/*
 * Tests the battle state for behaviours forced by a status. CheckCondition reads the acting
 * character and his own team from the state and passes both to Holds, which each subclass
 * implements. AutomatedBattleAction.CheckConditions needs all its conditions to pass, so an empty
 * list passes.
 */
using Game.Characters;

namespace Game.Battles.Automation;

/// A condition for an action of a character that is controlled by a status. It concerns this character or his side.
public abstract class AutomatedBattleActionCondition
{
    /// <summary>
    /// Without an acting character the result is false, even for conditions with isTrue set to
    /// false.
    /// </summary>
    public bool CheckCondition(AutomatedBattleActionUtils utils) =>
        utils.Battle.BattleState is { ActingCharacter: { } actor } state && Holds(actor, state.GetCharacterActingTeam(actor, isOppositeTeam: false));

    protected abstract bool Holds(ICharacter actor, IReadOnlyList<ICharacter> team);
}

public sealed class AutomatedBattleActionConditionHasAllyToHeal(bool isTrue = true) : AutomatedBattleActionCondition
{
    /// <summary>
    /// With isTrue false, this holds if everyone else is fully healed or there is nobody else.
    /// </summary>
    protected override bool Holds(ICharacter actor, IReadOnlyList<ICharacter> team) => team.Any(ally => ally != actor && !ally.IsFullyHealed) == isTrue;
}

public sealed class AutomatedBattleActionConditionHasHealthEqualsOrGreaterThan(int percentage) : AutomatedBattleActionCondition
{
    /// <summary>
    /// The percentage is compared as a fraction: 50 becomes 0.5, and a health of exactly 0.5 passes
    /// here but fails HasHealthLessThan.
    /// </summary>
    protected override bool Holds(ICharacter actor, IReadOnlyList<ICharacter> team) => actor.HealthPercentage >= percentage / 100f;
}

public sealed class AutomatedBattleActionConditionHasHealthLessThan(int percentage) : AutomatedBattleActionCondition
{
    protected override bool Holds(ICharacter actor, IReadOnlyList<ICharacter> team) => actor.HealthPercentage < percentage / 100f;
}

public sealed class AutomatedBattleActionConditionHasLiveAllies(bool isTrue = true) : AutomatedBattleActionCondition
{
    protected override bool Holds(ICharacter actor, IReadOnlyList<ICharacter> team) => team.Count > 1 == isTrue;
}

public sealed class AutomatedBattleActionConditionHasLiveMinions(bool isTrue = true) : AutomatedBattleActionCondition
{
    protected override bool Holds(ICharacter actor, IReadOnlyList<ICharacter> team)
        => team.Any(ally => ally.Type == CharacterTypes.CharacterTypeMinion && ally.IsAlive) == isTrue;
}
