/*
 * Defines the triggers around attacks, each as a type of its own, because BattleTrigger derives
 * Kinds and equality from the type. Those without a body only supply a power multiplier and leave
 * it to their caller to ask them at the right event. Triggers based on BattleTriggerOnTeamEvent
 * also check the target's team, and two of them his class. Only the trigger for an ally's attack
 * examines the delta, to find out from where the ally struck.
 */
using Game.Battles.Conditions;
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Characters;

namespace Game.Battles.Triggers;

/// <summary>
/// IsValid is always true for the triggers on own events, so asking one of them at another event
/// would start the ability wrongly. The number scales rated power: 0.6 turns 100 into 60.
/// </summary>
public sealed class BattleTriggerOnAttackedAnEnemy() : BattleTriggerOnOwnEvent(0.6f);
public sealed class BattleTriggerOnHitAnEnemy() : BattleTriggerOnOwnEvent(0.4f);
public sealed class BattleTriggerOnAttackedByEnemy() : BattleTriggerOnOwnEvent(0.6f);
public sealed class BattleTriggerOnAttackedAnAdjacentEnemy() : BattleTriggerOnOwnEvent(0.4f);
public sealed class BattleTriggerOnAttackedByAdjacentEnemy() : BattleTriggerOnOwnEvent(0.4f);
public sealed class BattleTriggerOnAttackedByNonAdjacentEnemy() : BattleTriggerOnOwnEvent(0.6f);
public sealed class BattleTriggerOnAllyWasAttacked() : BattleTriggerOnOwnEvent(0.8f);
public sealed class BattleTriggerOnAdjacentAllyAttackedAnEnemy() : BattleTriggerOnOwnEvent(0.6f);
public sealed class BattleTriggerOnAdjacentAllyWasAttacked() : BattleTriggerOnOwnEvent(0.6f);
public sealed class BattleTriggerOnAdjacentEnemyWasAttackedByAlly() : BattleTriggerOnOwnEvent(0.5f);
public sealed class BattleTriggerOnUsedHarmfulAbility() : BattleTriggerOnOwnEvent(0.5f);
public sealed class BattleTriggerOnBlockedAttack() : BattleTriggerOnOwnEvent(0.4f);

/// <summary>
/// For the triggers on team events, the caller must pass a target: without one, IsValid is false.
/// </summary>
public sealed class BattleTriggerOnHeroAttackedWithClassAdvantage() : BattleTriggerOnTeamEvent(0.35f);
public sealed class BattleTriggerOnHeroUsedMeleeAttack() : BattleTriggerOnTeamEvent(0.35f);
public sealed class BattleTriggerOnHeroUsedRangedAttack() : BattleTriggerOnTeamEvent(0.35f);
public sealed class BattleTriggerOnHeroBlockedMeleeAttack() : BattleTriggerOnTeamEvent(0.35f);
public sealed class BattleTriggerOnTeamHeroExecutedCriticalHit() : BattleTriggerOnTeamEvent(0.2f);

public sealed class BattleTriggerOnHeroUsedMassAttack() : BattleTriggerOnTeamEvent(0.25f)
{
    public ConditionCharacterClass @class { get; init; }
    /// <summary>
    /// Only reached once the base class has found a target of the right team. The class is checked
    /// on the target, not on the actor, who owns the trigger.
    /// </summary>
    protected override bool IsEventFit(ICharacter actor, ICharacter target, BattleEngineDelta? delta) => @class.DoesCharacterFit(target);
}

/// <summary>
/// Has the same check as the trigger for mass attacks, but the two never count as equal, since
/// Equals compares types.
/// </summary>
public sealed class BattleTriggerOnAttackedMultipleEnemiesInSingleAction() : BattleTriggerOnTeamEvent(0.3f)
{
    public ConditionCharacterClass @class { get; init; }
    protected override bool IsEventFit(ICharacter actor, ICharacter target, BattleEngineDelta? delta) => @class.DoesCharacterFit(target);
}

public sealed class BattleTriggerOnAllyAttackedAnEnemy : BattleTrigger
{
    /// True if the trigger only reacts to allies who attack from a tile within the ability range of the character with this trigger.
    public bool isInRange { get; init; }

    public override float PowerMultiplier => 0.4f;

    public override bool IsValid(ICharacter actor, ICharacter? target, BattleEngineUtils utils, BattleEngineDelta? delta)
    {
        // Without the range limit neither target nor delta is looked at, so even a null delta
        // passes.
        if (!isInRange) return true;
        // A null delta fails this pattern as well, so a range check without recorded attacks gives
        // false instead of an exception.
        if (delta is not { ActingCharacter: { } ally, TargetsAttacked: { } attacks }) return false;
        var place = utils.BattleMapManager.GetCharacterPositions(actor);
        // Uses the ally's placement stored with the attack, since he may stand elsewhere by now,
        // while the owner's place is the current one. One fitting attack on this target is enough.
        foreach (var attack in attacks.Keys)
            if (attack.target == target && attack.Placements[ally] is { } struckFrom && IsWithin(actor.CurrentSkillRange, place, struckFrom)) return true;
        return false;
    }

    /// <summary>
    /// Characters can cover several tiles, so one pair of tiles within range is enough: with range
    /// 2, distances of 3 and 2 give true. A distance equal to the range counts, and no tiles on
    /// either side give false.
    /// </summary>
    static bool IsWithin(int range, CharacterPositions one, CharacterPositions other)
    {
        foreach (var from in one.Positions)
            foreach (var to in other.Positions)
                if (IBattleMapManager.GetAirDistance(from, to) <= range) return true;
        return false;
    }
}
