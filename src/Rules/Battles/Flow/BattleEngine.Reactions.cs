/*
 * Runs the effects that answer an action or a moment of the battle. After an action, the frozen
 * delta is offered to the triggers, which get this engine as their executor; at a moment, the
 * living characters are visited one by one. Both ways lead through ExecuteTrigger and FireTriggers
 * to React, which calls HandleAbility. That handles a delta of its own, so reactions nest, and the
 * counters declared here keep the nesting and the number of runs within limits.
 */
using Game.Battles.Actions.Arrivals;
using Game.Battles.Deltas;
using Game.Battles.Execution;
using Game.Battles.Reactions;
using Game.Battles.Triggers;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Characters.Talents;
using Infrastructure.Logging;
using Infrastructure.Pools;

namespace Game.Battles.Flow;

public sealed partial class BattleEngine : IBattleEngineTriggerExecutor
{
    /// Limits that stop effects from triggering each other endlessly.
    const int MaxReactionDepth = 16, MaxReactionsPerAction = 200, MaxReactionsPerMoment = 1000;

    readonly IBattleEngineTrigger[] triggers;
    readonly StatusCleaner statusCleaner;
    readonly VududuzGenericListPool<CharacterStatus> statusLists = new();
    /// <summary>
    /// The current nesting, the runs left for this action or moment, and a running total. Comparing
    /// the total before and after a step shows whether any effect ran in it.
    /// </summary>
    int reactionDepth, reactionsLeft, reactions;

    public bool Listens(TriggerTypeMask kind) => battle.Listeners.ListensTo(kind);

    /// Executes all reactions to the last action.
    async ValueTask ExecuteDeltaTriggersAsNeededAndCleanStatuses(CancellationToken cancellationToken)
    {
        // Evaluated from left to right: the delta is frozen before the effects are updated, and
        // the total is read last, as the baseline for the comparison below.
        var (delta, hasChanged, before) = (battle.DeltaManager.FreezeDelta(), UpdateEffects(), reactions);
        if (delta == null) return;
        foreach (var trigger in triggers)
        {
            // A reaction started here finishes its own nested reactions before the next trigger
            // sees this delta.
            await trigger.ExecuteIfNeeded(this, delta, cancellationToken);
            cancellationToken.ThrowIfCancellationRequested();
        }
        battle.DeltaManager.Return(delta);
        // A changed aura or a reaction can affect the traits of others, so a second pass follows.
        // It is skipped if neither occurred.
        if (hasChanged || reactions != before) UpdateEffects();
    }

    /// Executes effects that are triggered at a certain moment of the battle, for all living characters.
    ValueTask ExecuteTimeBasedTrigger<T>(CancellationToken cancellationToken, Predicate<ICharacter>? isConcerned = null) where T : BattleTrigger =>
        ExecuteTimeBasedTrigger(TriggerTypeMask.Of<T>(), cancellationToken, isConcerned);

    async ValueTask ExecuteTimeBasedTrigger(TriggerTypeMask kind, CancellationToken cancellationToken, Predicate<ICharacter>? isConcerned)
    {
        reactionsLeft = MaxReactionsPerMoment;
        var isClean = false;
        // Reads the array and the listeners again at each step, because a reaction can change
        // both.
        for (var i = 0; Listens(kind) && i < State.TurnSafeCharactersAndDragons.Length; i++)
        {
            var character = State.TurnSafeCharactersAndDragons[i];
            // Without a filter the comparison is null == false, which is false, so no living
            // character is left out.
            if (!character.IsAlive || isConcerned?.Invoke(character) == false) continue;
            var before = reactions;
            await ExecuteTrigger(kind, null, character, null, cancellationToken);
            // Cleans again only if the last cleaning changed something or a reaction has run
            // since. With three characters, no reactions and nothing to clean, Clean runs once
            // instead of three times.
            if (!isClean || reactions != before) isClean = !statusCleaner.Clean(isActionOver: true);
        }
    }

    public ValueTask ExecuteTrigger(TriggerTypeMask kind, BattleEngineDelta? delta, ICharacter actor, ICharacter? target,
        CancellationToken cancellationToken) =>
        Listens(kind) && actor.ContextData.ListensTo(kind) ? FireAllTriggers(kind, delta, actor, target, cancellationToken) : default;

    async ValueTask FireAllTriggers(TriggerTypeMask kind, BattleEngineDelta? delta, ICharacter actor, ICharacter? target, CancellationToken cancellationToken)
    {
        var context = actor.ContextData;
        // Read once for the whole event, so a talent that blocks or frees passives doesn't change
        // which traits and abilities react to the same event.
        var arePassivesBlocked = context.ArePassivesBlocked;
        await FireTriggers(kind, context.CharacterTalents, arePassivesBlocked, delta, actor, target, cancellationToken);
        await FireTriggers(kind, context.CharacterTraits, arePassivesBlocked, delta, actor, target, cancellationToken);
        await FireTriggers(kind, context.CharacterAbilities, arePassivesBlocked, delta, actor, target, cancellationToken);

        // Statuses that are added meanwhile react only to the next event.
        using var lease = statusLists.Pool.SpawnScoped(out var waiting);
        // The copy also keeps the loop valid, since reactions can change the character's own list
        // while they are awaited.
        foreach (var status in context.CharacterStatuses) if (status.Trigger?.IsOf(kind) == true) waiting.Add(status);
        // Statuses pass false here, so blocked passives don't hold them back.
        if (waiting.Count > 0) await FireTriggers(kind, waiting, false, delta, actor, target, cancellationToken);
    }

    async ValueTask FireTriggers<T>(TriggerTypeMask kind, List<T> effects, bool arePassivesBlocked, BattleEngineDelta? delta,
        ICharacter actor, ICharacter? target, CancellationToken cancellationToken) where T : CharacterAbilityBase
    {
        foreach (var effect in effects)
        {
            // AttemptToTriggerAbility must stay last: it counts the attempt towards
            // TriggersNeeded, and that may happen only if the other conditions hold.
            if (effect.Trigger is not { } trigger || !trigger.IsOf(kind)
                || arePassivesBlocked && !effect.CanTriggerWhileDisabled || effect is CharacterTrait { IsActive: false }
                || !trigger.IsValid(actor, target, battle, delta) || effect is CharacterAbility ability && !actor.ContextData.IsAbilityAvailable(ability)
                || WouldReviveLiving(effect, actor) || !AttemptToTriggerAbility(effect, actor)) continue;
            battle.Log.LogTriggerActivated(actor, effect);
            battle.UsageCounter?.Count(trigger);
            // The count is taken before the first run, so sources gained or lost through these
            // reactions don't change it.
            for (var count = CalcExecutionCount(effect); count > 0; count--) await React(effect, delta, actor, target, cancellationToken);
        }
    }

    /// True if the effect would revive a character who is already alive. A second such effect is kept for the next death.
    static bool WouldReviveLiving(CharacterAbilityBase effect, ICharacter actor) => actor.IsAlive && effect.HasActionOfType<BattleAtomicActionReviveSelf>();

    bool AttemptToTriggerAbility(CharacterAbilityBase effect, ICharacter actor)
    {
        var acts = effect.AttemptToTriggerAbility();
        // An effect that needs 3 triggers is logged with 3 when it acts, and with its current
        // count otherwise.
        battle.Log.LogDragonSkillCounterChanged(actor, effect, acts ? effect.TriggersNeeded : effect.TriggersCount);
        return acts;
    }

    async ValueTask React(CharacterAbilityBase effect, BattleEngineDelta? delta, ICharacter actor, ICharacter? target, CancellationToken cancellationToken)
    {
        // At a limit the reaction is dropped, not postponed. Sixteen nested levels can run; a
        // seventeenth is refused.
        if (reactionDepth >= MaxReactionDepth || reactionsLeft <= 0)
        {
            VududuzLogger.LogReportedErrorOnce($"Reactions without end, among them {effect} of {actor}", $"endless-reactions-{effect.DisplayName}");
            return;
        }

        reactionDepth++;
        reactions++;
        reactionsLeft--;
        // The depth is restored even on cancellation or an exception, or later reactions would
        // start with less room. The other two counters stay, as they count runs.
        try { await HandleAbility(actor, effect, AimAt(effect, delta, actor, target), cancellationToken); }
        finally { reactionDepth--; }
    }

    BattleActionOption AimAt(CharacterAbilityBase effect, BattleEngineDelta? delta, ICharacter actor, ICharacter? target)
    {
        // An effect with range Self that may target an ally is aimed at its owner if the event
        // brings no target. Other effects can go on without a target, at the default position.
        if (effect is { RangeType: CharacterAbilityRangeType.Self, TargetType: CharacterAbilityTargetType.Ally or CharacterAbilityTargetType.AnyCharacter })
            target ??= actor;
        var place = target == null ? default : battle.BattleMapManager.GetCharacterPositions(target).Origin;
        // The delta goes along as the cause. It is null for moments, which don't stem from an
        // action.
        return battle.ExecutionContexts.Aim(target, place, cause: delta);
    }

    /// How many times the effect is executed: once for each artifact set that gives it.
    static int CalcExecutionCount(CharacterAbilityBase effect)
        => effect is CharacterStatus { BaseData.IsArtifactStatus: true } status ? status.Sources.Count : 1;

    /// Updates auras and statuses. True if something has changed, which may require another update.
    bool UpdateEffects()
    {
        var hasChanged = statusCleaner.Clean(isActionOver: false);
        // The operator |= doesn't short-circuit, so the traits of the remaining characters are
        // updated even after one has changed.
        foreach (var character in State.ActingCharacters) hasChanged |= character.ContextData.UpdateTraits(battle);
        return hasChanged;
    }
}
