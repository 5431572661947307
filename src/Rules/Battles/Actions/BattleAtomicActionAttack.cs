/*
 * Resolves an attack on the character of one tile and predicts the same attack for automation.
 * ExecuteSingleTarget removes the statuses that end with an attack, then runs ExecuteSingleAttack
 * for each blow, which settles shields, damage, the share of a linked character, healing and
 * reflection in that order. Linked characters who were hurt are collected in dto.ExtraTargets, so
 * that their reaction can be played with the target's. PredictSingleTargetResult works through the
 * same shield and link arithmetic with ranges instead of random draws, and writes only to the
 * prediction result. Both paths share GetHitsCount, CountDestroyedShields, FindLinked and Share,
 * so a change to one of these affects both.
 */
using Game.Battles.Atomics;
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.Triggers;
using Game.Battles.Visuals;
using Game.Characters;
using Game.Characters.Abilities;
using Infrastructure.Content;
using Infrastructure.Waiting;

namespace Game.Battles.Actions;

/// Attacks characters: deals damage and handles its consequences, such as destroyed shields, reflected damage and healing of the attacker.
public sealed class BattleAtomicActionAttack : BattleAtomicActionTargeted
{
    /// <summary>
    /// ATTACK_TO_DEF scales both the ability's power and the worth of a kill. MaybeKillShare is the
    /// part of that worth credited for a kill that is only possible.
    /// </summary>
    const float ATTACK_TO_DEF = 2.5f, MaybeKillShare = 0.2f, TOTAL_REFLECT_MULTIPLIER = 1;

    /// The properties of an attack that upgrades of the ability can improve. AttacksCount isn't used.
    enum UpgradeType { AttacksCount, DamageMultiplier }

    [AllowedRange(1, 10)] public int attacksCount { get; init; } = 1;
    [AllowedRange(0, 10)] public float damageMultiplier { get; init; } = 1;
    /// <summary>
    /// Blows go to health and use up no shield. Shields that the actor destroys before attacking
    /// are still lost.
    /// </summary>
    public bool ignoreShield { get; init; }
    public bool ignoreDefense { get; init; }
    public bool cannotBeBlocked { get; init; }
    public bool ignoreInTooltipCount { get; init; }

    protected override bool ShouldAlwaysAnimateTargetCharacters => true;

    /// <summary>
    /// One attack with multiplier 1 gives 1 * 2.5 / 2.5 = 1, or about 1.67 if it ignores defense.
    /// </summary>
    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) =>
        GetDamageMultiplier(characterData, abilityBaseData) * ATTACK_TO_DEF * attacksCount / (ignoreDefense ? 1.5f : 2.5f);

    /// <summary>
    /// The sum of upgrades counts as a percentage: a sum of 20 turns a multiplier of 1.5 into 1.8.
    /// </summary>
    public float GetDamageMultiplier(CharacterData? characterData, CharacterAbilityBaseData? abilityBaseData) =>
        damageMultiplier * (1 + AbilityUpgradeUtils.GetSumUpgradeValue(characterData, abilityBaseData,
            UpgradeComponentId.AtomicActionAttack, (int)UpgradeType.DamageMultiplier) / 100);

    protected override int GetHitsCount(CharacterAbilityExecutionDTO dto, ICharacter? target) =>
        target == null ? 0 : dto.Utils.AtomicActionUtils.GetAttacksCount(dto.Character, target, dto.ActorPositions, attacksCount);

    /// <summary>
    /// Also rejects every target while the actor himself is unable to strike, not just unsuitable
    /// targets.
    /// </summary>
    protected override bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) =>
        base.IsTargetRelevant(dto, potentialTarget) && IsActionStillValid(dto, potentialTarget);
    protected override bool IsTargetStillRelevantAfterHit(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget)
        => IsTargetRelevant(dto, potentialTarget);

    protected override async ValueTask ExecuteSingleTarget(CharacterAbilityExecutionDTO dto,
        BattleMapTileData targetTileData, CancellationToken cancellationToken)
    {
        // The actor may have been disabled since the target was chosen, so this is checked again
        // before any status is removed.
        if (dto.Utils.BattleMapManager.GetCharacterOnTile(targetTileData.Position) is not { IsAlive: true } target || !CanActorStrike(dto)) return;

        var delta = dto.Utils.DeltaManager.Delta;
        // Runs before the blows are counted and calculated, so these already see both characters
        // without the removed statuses.
        delta.ReportRemovedStatuses(target, target.ContextData.RemoveStatusesWhenAttacked());
        delta.ReportRemovedStatuses(dto.Character, dto.Character.ContextData.RemoveStatusesWhenAttacking());
        // With PerHit, one call strikes a single blow, so the caller must repeat the call for
        // further blows.
        if (animationType == AnimationType.PerHit)
        {
            await ExecuteSingleAttack(dto, target, cancellationToken);
            return;
        }

        await OnAbilityAnimation(AnimationType.PerTarget, dto, targetTileData.Position, cancellationToken);
        var hits = GetHitsCount(dto, target);
        // The number of blows is fixed beforehand, but the loop ends early when the target dies.
        // With a single animation for the whole action, the actor's state isn't checked again, so
        // his remaining blows land even if reflected damage has killed him.
        for (var i = 0; i < hits && target.IsAlive && (animationType == AnimationType.Once || IsActionStillValid(dto, target)); i++)
            await ExecuteSingleAttack(dto, target, cancellationToken);

        // The linked character's reaction starts without being awaited, so it runs alongside the
        // target's. Clearing the list keeps it from being played again for the next target.
        if (animationType == AnimationType.PerTarget && dto.ExtraTargets is [var linked, ..])
        {
            OnTargetAnimation(AnimationType.PerTarget, dto, linked, cancellationToken).Forget();
            dto.ExtraTargets.Clear();
        }
        await OnTargetAnimation(AnimationType.PerTarget, dto, target, cancellationToken);
    }

    async ValueTask ExecuteSingleAttack(CharacterAbilityExecutionDTO dto, ICharacter target, CancellationToken cancellationToken)
    {
        var (actor, utils) = (dto.Character, dto.Utils.AtomicActionUtils);
        await OnAbilityAnimation(AnimationType.PerTargetAndHit, dto, dto.Utils.BattleMapManager.GetCharacterPositions(target).Origin, cancellationToken);

        // Must precede the shield check below: if the only shield is destroyed here, this blow
        // already reaches health. Once the delta holds a shield change for the target, later blows
        // skip this.
        if (target.CurrShields > 0 && !dto.Utils.DeltaManager.Delta.HasCharacterShieldsChanged(target))
            utils.ChangeCharacterShields(dto, actor, target, -DrawDestroyedShields(dto, target));
        var isHittingShield = target.CurrShields > 0 && !ignoreShield;
        var hit = utils.CalculateAttackHitResult(dto, actor, target, isHittingShield, ignoreDefense,
            cannotBeBlocked, dto.Ability.RangeType, GetDamageMultiplier(dto), targetSelectionStrategy);
        // The blow costs one shield whatever its damage. The flag was read before the result was
        // calculated, so removing the shield here doesn't alter this blow.
        if (isHittingShield) utils.ChangeCharacterShields(dto, actor, target, -1);

        // Animations per blow need the latest result. Otherwise the first blow's result stays.
        if (animationType == AnimationType.PerTargetAndHit) dto.HitResults[target] = hit;
        else dto.HitResults.TryAdd(target, hit);
        OnTargetAnimation(AnimationType.PerTargetAndHit, dto, target, cancellationToken).Forget();
        if (hit.isBlocked) utils.ReportCharacterBlockedAttack(actor, target);
        if (hit.isCritical) utils.ReportCharacterCriticalHit(actor, target);

        // Taken from the full damage, before total reflection sets it to zero. With a multiplier
        // of 1 and 40 damage, the actor is due 40 and the target takes none. Dragons suffer no
        // reflection, so their damage isn't cancelled either.
        var reflected = actor.IsDragon ? 0 : Share(target.ReflectDamageMultiplier, hit.damage);
        if (!actor.IsDragon && target.ReflectDamageMultiplier >= TOTAL_REFLECT_MULTIPLIER) hit = hit with { damage = 0 };
        var linked = FindLinked(target, out var linkedShare);
        // Damage of 1 isn't split. With a share of 0.25, 40 damage becomes 10 for the linked
        // character and 30 for the target.
        var linkedDamage = linked != null && hit.damage > 1 ? Share(linkedShare, hit.damage) : 0;

        var damage = await Hurt(dto, target, hit with { damage = hit.damage - linkedDamage }, cancellationToken);
        if (damage > 0) utils.AddToAttacksStatistics(dto, actor, target);
        // hit still holds the undivided damage, so this condition matches the one used for the
        // split.
        if (linked != null && hit.damage > 1)
        {
            if (!dto.ExtraTargets.Contains(linked)) dto.ExtraTargets.Add(linked);
            OnTargetAnimation(AnimationType.PerTargetAndHit, dto, linked, cancellationToken).Forget();
            damage += await Hurt(dto, linked, new(linkedDamage, false, false), cancellationToken);
        }

        // Healing counts the damage dealt to both the target and the linked character. It comes
        // before reflection, so the health gained can save the actor, whereas the leech healing
        // below comes too late if reflection kills him.
        if (!target.ShouldIgnoreLifeStealEffect) await HealActor(dto, actor.SelfHealOnAttackMultiplier, damage, cancellationToken);
        await ReflectDamage(dto, target, reflected, cancellationToken);
        await HealActor(dto, target.LeechMultiplier, damage, cancellationToken);
        utils.ReportCharacterAttacked(dto, actor, target);
    }

    protected override void PredictSingleTargetResult(CharacterAbilityExecutionDTO dto,
        BattleMapTileData targetTileData, ActionPredictionResult result, bool isActionGuaranteed)
    {
        if (dto.Utils.BattleMapManager.GetCharacterOnTile(targetTileData.Position) is not { } target) return;
        var (actor, targetResult) = (dto.Character, result.GetOrCreateTargetResult(target));
        // Destroyed shields are counted only if no shield loss has been predicted yet. The extra
        // shield counts only when its chance is above 99, because no random number may be drawn
        // here.
        if (target.CurrShields > 0 && targetResult.shieldDelta == 0)
            targetResult.shieldDelta -= CountDestroyedShields(target, actor.DestroyShieldsBeforeAttack, actor.ChanceDestroyShieldBeforeAttack > 99);

        var hits = GetHitsCount(dto, target);
        var shields = ignoreShield ? 0 : Math.Max(0, target.CurrShields + targetResult.shieldDelta);
        // Shields absorb the first blows: 3 blows against 1 shield are predicted as 1 on the
        // shield and 2 on health.
        var shieldHits = Math.Min(hits, shields);
        var (most, least) = (0L, 0L);
        // Only the share is needed. It is 0 without a link, so LeftForTarget then returns the
        // whole damage.
        FindLinked(target, out var linkedShare);
        if (shieldHits > 0) Predict(shieldHits, isHittingShield: true);
        if (shieldHits > 0 && isActionGuaranteed) targetResult.shieldDelta -= shieldHits;
        // Skipped if the damage already predicted uses up the target's health.
        if (hits > shieldHits && target.CurrHealth + targetResult.minHealthDelta > 0) Predict(hits - shieldHits, isHittingShield: false);
        if (target.CannotBeKilled) return;

        var worth = ActionPredictionScoreConsts.DamageMultiplierPerTarget(target) * target.Attack * ATTACK_TO_DEF;
        // A sure kill normally satisfies this test as well, so it earns 0.2 + 1 = 1.2 times the
        // worth.
        targetResult.isMaybeKill |= most >= target.CurrHealth;
        if (targetResult.isMaybeKill) targetResult.AddScore(actor, AutomationSchemaFactorType.Attack, isActionGuaranteed, worth * MaybeKillShare);
        if (!isActionGuaranteed) return;
        targetResult.isGuaranteedKill |= least >= target.CurrHealth;
        if (targetResult.isGuaranteedKill) targetResult.AddScore(actor, AutomationSchemaFactorType.Attack, true, worth);

        void Predict(int count, bool isHittingShield)
        {
            var (range, guaranteed) = dto.Utils.AtomicActionUtils.PredictAttackHitDamage(dto,
                actor, dto.ActorPositions, target, isHittingShield, ignoreDefense, cannotBeBlocked,
                GetDamageMultiplier(dto), dto.Ability.RangeType, targetSelectionStrategy);
            UpdateTargetResultWithDamage(actor, target, targetResult, LeftForTarget(guaranteed), LeftForTarget(range.min), LeftForTarget(range.max), count,
                isActionGuaranteed);
            // Multiplied as long, since many strong blows could overflow an int.
            most += (long)count * LeftForTarget(range.max);
            least += (long)count * LeftForTarget(guaranteed);
        }

        int LeftForTarget(int damage) => damage > 1 ? damage - Share(linkedShare, damage) : damage;
    }

    /// <summary>
    /// Adds the blows' damage to the prediction, limited to the health still left. With 100 health,
    /// 30 already predicted as lost and 2 blows of 30 to 50, the minimum is 60 and the maximum 70,
    /// so the score is based on 65.
    /// </summary>
    static void UpdateTargetResultWithDamage(ICharacter actor, ICharacter target,
        ActionPredictionResultPerTarget targetResult, int weakest, int min, int max, int hits, bool isActionGuaranteed)
    {
        // An unkillable target keeps his last point of health, so only the rest can be removed.
        var health = target.CurrHealth - (target.CannotBeKilled ? 1 : 0);
        var removable = Math.Max(health + targetResult.minHealthDelta, 0);
        var minDamage = (int)Math.Min((long)hits * min, removable);
        var maxDamage = (int)Math.Min((long)hits * max, removable);
        if (isActionGuaranteed)
        {
            // Records how much less the weakest blows would do than the minimum counted here. It
            // must be computed before minHealthDelta changes.
            targetResult.sparedByWeakBlows += minDamage - (int)Math.Min((long)hits * weakest, Math.Max(health + targetResult.SureHealthDelta, 0));
            targetResult.minHealthDelta -= minDamage;
        }
        targetResult.maxHealthDelta -= maxDamage;
        // True if blows that could do damage remove nothing, as when an unkillable target has 1
        // health left.
        targetResult.isHitAbsorbedByUnkillable |= maxDamage == 0 && max > 0 && target.CannotBeKilled;
        targetResult.AddScore(actor, AutomationSchemaFactorType.Attack, isActionGuaranteed,
            (minDamage + (maxDamage - minDamage) / 2f) * ActionPredictionScoreConsts.DamageMultiplierPerTarget(target));
    }

    float GetDamageMultiplier(CharacterAbilityExecutionDTO dto) => GetDamageMultiplier(dto.Character.Data, dto.AbilityFixedData);

    /// <summary>
    /// A dead actor may go on only if the ability is triggered by his own death. The same exception
    /// lifts the ban on disabled actors.
    /// </summary>
    static bool IsActionStillValid(CharacterAbilityExecutionDTO dto, ICharacter? target) =>
        target is { IsAlive: true } && (dto.Character.IsAlive || ActsByItsDeath(dto)) && CanActorStrike(dto);

    static bool CanActorStrike(CharacterAbilityExecutionDTO dto) => !dto.Character.ContextData.IsCharacterDisabled || ActsByItsDeath(dto);
    static bool ActsByItsDeath(CharacterAbilityExecutionDTO dto) => dto.Ability.Trigger is BattleTriggerOnSelfDeath;

    /// <summary>
    /// Draws a random number, so it is only for execution. Prediction calls CountDestroyedShields
    /// directly.
    /// </summary>
    static int DrawDestroyedShields(CharacterAbilityExecutionDTO dto, ICharacter target) => CountDestroyedShields(target,
        dto.Character.DestroyShieldsBeforeAttack, dto.Utils.Random.RandomBool(dto.Character.ChanceDestroyShieldBeforeAttack));

    static int CountDestroyedShields(ICharacter target, int guaranteedAmount, bool isOneMore)
        => Math.Min(Math.Max(guaranteedAmount, 0) + (isOneMore ? 1 : 0), target.CurrShields);

    /// <summary>
    /// Halves round to the even number: half of 5 gives 2, half of 7 gives 4.
    /// </summary>
    static int Share(float share, int of) => (int)MathF.Round(share * of);

    /// The character who takes a share of the target's damage, because a status links them. Null if there is none. Also null if the target has stolen that
    /// status, since he would share the damage with himself.
    static ICharacter? FindLinked(ICharacter target, out float share)
    {
        share = 0;
        // Only the status's first source counts. If he is dead, nobody takes over the share, which
        // stays 0.
        if (target.ContextData.GetStatusByModifierType(ModifierType.HpLink) is not { Sources: [{ character: { IsAlive: true } linked }, ..] } status
            || linked == target) return null;
        var modifiers = status.BaseData.Modifiers;
        for (var i = 0; i < modifiers.Count && share == 0; i++) if (modifiers[i].ModifierType == ModifierType.HpLink) share = modifiers[i].Value;
        return linked;
    }

    /// <summary>
    /// Returns the size of the change that ChangeCharacterHealth reports, not the damage asked for,
    /// so healing and statistics rest on that.
    /// </summary>
    static async ValueTask<int> Hurt(CharacterAbilityExecutionDTO dto, ICharacter target, BattleAttackHitResult hit, CancellationToken cancellationToken)
    {
        dto.Utils.AtomicActionUtils.AnimateCharacterHit(target, hit, true);
        return Math.Abs(await dto.Utils.AtomicActionUtils.ChangeCharacterHealth(dto, target, -hit.damage, dto.Character, cancellationToken));
    }

    static async ValueTask HealActor(CharacterAbilityExecutionDTO dto, float share, int damage, CancellationToken cancellationToken)
    {
        var actor = dto.Character;
        if (share <= 0 || damage <= 0 || !actor.IsAlive) return;
        // Limited to the missing health: a share of 0.25 of 40 damage with a restore multiplier of
        // 1.5 gives 15, but only 6 if 6 are missing.
        var healing = Math.Min((int)MathF.Round(share * damage * actor.CurrentHpRestoreMultiplier), actor.MissingHealth);
        if (healing <= 0) return;
        dto.Utils.AtomicActionUtils.AnimateCharacterLabel(actor, HeroBattleLabelType.Heal, healing);
        await dto.Utils.AtomicActionUtils.ChangeCharacterHealth(dto, actor, healing, actor, cancellationToken);
    }

    static async ValueTask ReflectDamage(CharacterAbilityExecutionDTO dto, ICharacter target, int reflected, CancellationToken cancellationToken)
    {
        // Limited to the actor's present health, so this must run after the life steal to see its
        // result. The target is passed on as the source of this damage.
        reflected = Math.Min(reflected, dto.Character.CurrHealth);
        if (reflected <= 0) return;
        dto.Utils.AtomicActionUtils.AnimateCharacterLabel(target, HeroBattleLabelType.ReflectDamage);
        dto.Utils.AtomicActionUtils.AnimateCharacterDamage(dto.Character, reflected);
        await dto.Utils.AtomicActionUtils.ChangeCharacterHealth(dto, dto.Character, -reflected, target, cancellationToken);
    }
}
