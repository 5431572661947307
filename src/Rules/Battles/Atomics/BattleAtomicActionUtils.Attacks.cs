/*
 * Calculates the damage of attacks, once for real and once as a prediction. Both ways build a Blow
 * from the values that don't depend on chance, so they share class relation, defense, height and
 * damage bonuses. CalculateAttackHitResult then draws random numbers for critical hit, spread and
 * block, whereas PredictAttackHitDamage draws none and returns a range with a guaranteed minimum.
 * Block and shield reduce the damage last, in that order.
 */
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Battles.Targets;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.StaticData;
using Infrastructure.Formatting;
using Infrastructure.Values;

namespace Game.Battles.Atomics;

public sealed partial class BattleAtomicActionUtils
{
    /// <summary>
    /// The random factor lies between 0.8 and 1.2. A reflect multiplier of 1 or more counts as
    /// total.
    /// </summary>
    const float DAMAGE_RANDOM_RANGE = 0.2f, HIGH_GROUND_DAMAGE_MULTIPLIER = 1.5f, TOTAL_REFLECT_MULTIPLIER = 1;
    /// <summary>
    /// Bonuses per ally or enemy stop growing here: ten allies count as seven.
    /// </summary>
    const int MAX_CHARACTERS_PER_MODIFIER = 7;

    readonly float classAdvantageDamageMultiplier = DataLoader.gamesStaticData.CharactersClassData.advantageMultiplier;
    readonly float classDisadvantageDamageMultiplier = DataLoader.gamesStaticData.CharactersClassData.disadvantageMultiplier;

    /// Calculates an attack. The order of random draws must not change: critical hit, its cancellation, damage, block.
    public BattleAttackHitResult CalculateAttackHitResult(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter target, bool isHittingShield,
        bool ignoreDefense, bool cannotBeBlocked, CharacterAbilityRangeType abilityRangeType,
        float abilityMultiplier, BattleAtomicActionTargetSelectionStrategy strategy)
    {
        // Comes before the immunity check, so it overrides immunity too. Both early returns leave
        // without drawing a random number.
        if (battle.BattleState.IsGuaranteedKillAction) return new(int.MaxValue, false, false);
        if (target.HasDamageImmunityModifier) return new(1, false, false);

        var isCritical = battle.Random.RandomBool(actor.CurrentCriticalRate);
        battle.Log.LogCriticalRoll(actor, actor.CurrentCriticalRate, isCritical);
        // The second draw happens only for a critical hit on a target with a chance above 0.
        // Drawing in other cases would shift the random numbers that follow.
        if (isCritical && target.ChanceToCancelCriticalHit is > 0 and var cancelChance)
        {
            // A successful roll cancels the critical hit, hence the negation here and again in the
            // log call.
            isCritical = !battle.Random.RandomBool(cancelChance);
            battle.Log.LogCriticalCancelRoll(target, cancelChance, !isCritical);
        }

        var positions = battle.BattleMapManager.GetCharacterPositions(actor);
        var blow = CalculateBlow(dto, actor, positions, target, ignoreDefense, abilityRangeType, abilityMultiplier, strategy);
        var damage = blow.GetDamage(isCritical ? actor.CurrentCriticalDamage : 0);
        // A damage of 1000 becomes a value from 800 to 1200 before block and shield.
        damage = (battle.Random.NextFloat(1 - DAMAGE_RANDOM_RANGE, 1 + DAMAGE_RANDOM_RANGE) * damage).SafeRound();

        // An attack that can't be blocked skips the draw entirely, not just its result.
        var isBlocked = !cannotBeBlocked && battle.Random.RandomBool(target.CurrentBlockRate);
        if (!cannotBeBlocked) battle.Log.LogBlockRoll(target, target.CurrentBlockRate, isBlocked);
        if (isBlocked) damage = ApplyBlockDamage(damage, actor, target);
        return new(isHittingShield ? ApplyShield(damage, actor, target) : damage, isCritical, isBlocked);
    }

    /// <summary>
    /// The range goes from a hit without a critical to one with it and leaves out the random
    /// spread. Only the guaranteed value includes the lowest spread. The actor's positions are a
    /// parameter, so an attack can be predicted from a place where the actor doesn't stand.
    /// </summary>
    public (RangeStruct<int> Range, int Guaranteed) PredictAttackHitDamage(CharacterAbilityExecutionDTO dto,
        ICharacter actor, CharacterPositions actorPositions,
        ICharacter target, bool isHittingShield, bool ignoreDefense, bool cannotBeBlocked, float abilityMultiplier,
        CharacterAbilityRangeType abilityRangeType, BattleAtomicActionTargetSelectionStrategy strategy)
    {
        // The exception for dragons applies only to total reflection; immunity limits their damage
        // to 1 as well.
        if (target.HasDamageImmunityModifier || !actor.IsDragon && target.ReflectDamageMultiplier >= TOTAL_REFLECT_MULTIPLIER) return (new(1, 1), 1);

        // A critical hit is certain only if the target has no chance to cancel it. Then the low
        // end of the range equals the high end.
        var isSurelyCritical = actor.CurrentCriticalRate >= 100 && target.ChanceToCancelCriticalHit == 0;
        var blow = CalculateBlow(dto, actor, actorPositions, target, ignoreDefense, abilityRangeType, abilityMultiplier, strategy);
        var high = blow.GetDamage(actor.CurrentCriticalDamage);
        var low = isSurelyCritical ? high : blow.GetDamage(0);
        // With a low end of 1000 this is 800, the worst result of the random spread.
        var guaranteed = (low * (1 - DAMAGE_RANDOM_RANGE)).SafeRound();
        if (!cannotBeBlocked)
        {
            // The guaranteed value assumes a block at any block rate, while the range takes it
            // into account only if the block is certain.
            guaranteed = ApplyBlockDamage(guaranteed, actor, target);
            if (target.CurrentBlockRate >= 100) (low, high) = (ApplyBlockDamage(low, actor, target), ApplyBlockDamage(high, actor, target));
        }
        return isHittingShield
            ? (new(ApplyShield(low, actor, target), ApplyShield(high, actor, target)), ApplyShield(guaranteed, actor, target)) : (new(low, high), guaranteed);
    }

    /// <summary>
    /// The modifier counts only at a distance and can't push the attacks below one: 3 with a
    /// modifier of -1 gives 2, and 2 with -5 gives 1. An adjacent target or a modifier of 0 leaves
    /// the base count as it is.
    /// </summary>
    public int GetAttacksCount(ICharacter actor, ICharacter target, CharacterPositions actorPositions, int baseAttacksCount)
    {
        var more = target.NonAdjacentAttacksModifier;
        return more == 0 || battle.BattleMapManager.IsAdjacent(target, actorPositions) ? baseAttacksCount : Math.Max(1, baseAttacksCount + more);
    }

    Blow CalculateBlow(CharacterAbilityExecutionDTO dto, ICharacter actor, CharacterPositions actorPositions, ICharacter target, bool ignoreDefense,
        CharacterAbilityRangeType abilityRangeType, float abilityMultiplier, BattleAtomicActionTargetSelectionStrategy strategy)
    {
        var attack = actor.Attack * abilityMultiplier;
        // Pierce is capped at 100 percent, so the piercing part never exceeds the attack: 1000
        // with a pierce of 30 gives 300. Dragons get no bonus for high ground.
        return new(attack, attack * Math.Min(actor.Pierce, 100) / 100, GetClassRelationMultiplier(actor, target),
            ignoreDefense ? 0 : actor.IgnoreDefenseMultiplier * target.Defense,
            actor.IsDragon ? 1 : GetHighGroundFactor(actorPositions.Origin, target),
            GetDamageMultiplierFromModifiers(dto, actor, target, strategy, actorPositions, abilityRangeType));
    }

    /// The values of an attack that don't depend on random numbers.
    readonly record struct Blow(float Attack, float Pierce, float ClassFactor, float Defense, float HeightFactor, float Bonus)
    {
        /// The damage of the attack. Defense doesn't reduce the piercing part. `critical` is the additional attack value of a critical hit, otherwise 0.
        public int GetDamage(int critical) =>
            (Math.Max((Attack + critical) * ClassFactor - Defense, (Pierce + critical) * ClassFactor) * HeightFactor * Bonus).SafeRound();
    }

    /// <summary>
    /// The modifiers of both sides are added to the advantage, not multiplied: 1.3 with 1.1 and 1.2
    /// gives 1.6. They have no effect in the other relations.
    /// </summary>
    float GetClassRelationMultiplier(ICharacter actor, ICharacter target) => actor.ClassId.RelationTo(target.ClassId) switch
    {
        CharacterClassRelation.Neutral => 1,
        CharacterClassRelation.Disadvantage => classDisadvantageDamageMultiplier,
        _ => classAdvantageDamageMultiplier + (actor.DamageWithClassAdvantageMultiplier - 1) + (target.DamageFromClassAdvantageMultiplier - 1),
    };

    float GetHighGroundFactor(GridPosition actorOrigin, ICharacter target)
    {
        var map = battle.BattleMapManager;
        // Compares the origin tiles only. If either tile is missing, the comparison with null is
        // false and there is no bonus.
        var isHigher = map.GetTileData(actorOrigin)?.Elevation > map.GetTileData(map.GetCharacterPositions(target).Origin)?.Elevation;
        return isHigher ? HIGH_GROUND_DAMAGE_MULTIPLIER : 1;
    }

    /// The sum of all damage bonuses as a factor: two of 10 % make 1.2.
    float GetDamageMultiplierFromModifiers(CharacterAbilityExecutionDTO dto, ICharacter actor,
        ICharacter target, BattleAtomicActionTargetSelectionStrategy strategy,
        CharacterPositions actorPositions, CharacterAbilityRangeType abilityRangeType)
    {
        var sum = 1f;
        // Turns a factor into its distance from 1, so 1 changes nothing and 0.8 takes away 0.2.
        void Add(float multiplier) => sum += multiplier - 1;

        // The two modifiers exclude each other: distance counts for targets that aren't adjacent,
        // melee only for adjacent ones.
        if (!battle.BattleMapManager.IsAdjacent(target, actorPositions)) Add(target.NonAdjacentDamageMultiplier);
        else if (abilityRangeType is CharacterAbilityRangeType.Melee or CharacterAbilityRangeType.MeleeAndRanged or CharacterAbilityRangeType.UnlimitedMelee)
            Add(target.MeleeDamageMultiplier);
        if (!strategy.IsSingleTargetStrategy(dto)) Add(target.DamageFromAOEMultiplier);

        Add(actor.DamageToAnyMultiplier);
        // Heroes and enemies share one modifier, and bosses are split by size. Other types add
        // nothing.
        Add(target.Type switch
        {
            CharacterTypes.CharacterTypeHero or CharacterTypes.CharacterTypeEnemy => actor.DamageToHeroesMultiplier,
            CharacterTypes.CharacterTypeBoss => target.IsBigCharacter ? actor.DamageToLargeBossesMultiplier : actor.DamageToRegularBossesMultiplier,
            CharacterTypes.CharacterTypeMinion => actor.DamageToMinionsMultiplier,
            _ => 1,
        });
        Add(target.DamageReceivedFromAnyMultiplier);
        Add(actor.Type switch
        {
            CharacterTypes.CharacterTypeHero or CharacterTypes.CharacterTypeEnemy => target.DamageReceivedFromHeroesMultiplier,
            CharacterTypes.CharacterTypeBoss =>
                actor.IsBigCharacter ? target.DamageReceivedFromLargeBossesMultiplier : target.DamageReceivedFromRegularBossesMultiplier,
            CharacterTypes.CharacterTypeMinion => target.DamageReceivedFromMinionsMultiplier,
            _ => 1,
        });
        if (actor.MaxHealth < target.MaxHealth) Add(actor.DamageToHigherMaxHealthMultiplier);
        if (target.MovementType == CharacterMoveType.Fly) Add(actor.DamageToFlyingMultiplier);
        if (target.CurrShields > 0) Add(actor.DamageToShieldedEnemiesMultiplier);
        if (battle.DeltaManager.Delta.IsAutoAbilityExecution) Add(actor.DamageWhenAutoAttackMultiplier);

        // The bearer must have the status, and the multiplier comes from the other side. The first
        // call looks for statuses on the actor, the second for statuses on the target.
        AddVulnerabilities(battle.Content.Vulnerabilities.StatusAndModifiers, bearer: actor, other: target);
        AddVulnerabilities(battle.Content.Vulnerabilities.TargetStatusToActorModifiers, bearer: target, other: actor);

        var state = battle.BattleState;
        // A multiplier of 1.05 with three living allies adds 0.15.
        sum += (actor.DamagePerLiveAlly - 1) * CountAllies(actor);
        sum += (actor.DamagePerLiveEnemy - 1) * Clamped(state.GetCharacterActingTeam(actor, true).Length);
        sum += (target.DamageReductionPerLiveAlly - 1) * CountAllies(target);
        sum += (target.DamageReductionPerLiveEnemy - 1) * Clamped(state.GetCharacterActingTeam(target, true).Length);
        // Only a modifier other than 1 leads to the count of dead allies, so the usual case skips
        // that work.
        if (target.DamageReductionPerDeadAlly is not 1 and var perDead) sum += (perDead - 1) * Clamped(state.CountDeadAlliesExcludingSpawned(target));
        if (target.DamageReductionWhileHasLivingSummons is not 1 and var withSummons && state.HasLivingSpawnedCharacters(target)) Add(withSummons);
        // Penalties can add up to more than the whole damage: 1 - 0.7 - 0.6 would be negative and
        // becomes 0.
        return Math.Max(0, sum);

        void AddVulnerabilities(IReadOnlyList<ModifierVulnerabilityToStatusMapping.StatusAndModifier> pairs, ICharacter bearer, ICharacter other)
        {
            // The multiplier is tested first, so the status is looked up only if it could change
            // the sum.
            for (var i = 0; i < pairs.Count; i++)
                if (other.GetMultiplierValue(pairs[i].modifierType) is not 1 and var multiplier
                    && bearer.ContextData.GetStatusByName(pairs[i].status.DisplayName) != null) Add(multiplier);
        }

        // A living character is part of its own team and mustn't count as its own ally: a team of
        // five gives four.
        int CountAllies(ICharacter character) => Clamped(state.GetCharacterActingTeam(character, false).Length - (character.IsAlive ? 1 : 0));
        static int Clamped(int characters) => Math.Clamp(characters, 0, MAX_CHARACTERS_PER_MODIFIER);
    }

    /// <summary>
    /// The class relation is seen from the target, as the block works against the actor. A block
    /// damage of 100 with a factor of 1.5 turns 1000 into 850.
    /// </summary>
    int ApplyBlockDamage(int damage, ICharacter actor, ICharacter target) =>
        (damage - GetClassRelationMultiplier(target, actor) * target.CurrentBlockDamage).SafeRound();

    static int ApplyShield(int damage, ICharacter actor, ICharacter target)
    {
        // The actor can cancel the shield's reduction but not turn it into extra damage. An
        // efficiency of 40 less 10 leaves 30, so 1000 becomes 700.
        var reduction = Math.Max(0, target.ShieldEfficiency - actor.ReduceEnemyShieldDamageReduction);
        return ((1 - reduction / 100f) * damage).SafeShieldRound(reduction);
    }
}
