/*
 * Turns a character's modifiers into booleans, factors, whole numbers and chances, so that callers
 * needn't know which modifier type stands behind an effect or how to read it. Nothing is stored
 * here: each query asks the character anew. The helpers at the end decide how a type is read:
 * Holds asks the character's ContextData, GetMultiplierValue starts a calculation from 1, and Sum
 * starts one from 0. Rounded, Share and Percent build on Sum and differ in rounding and limits, so
 * a new query must use the helper that fits the unit of its type.
 */
namespace Game.Characters;

/// Queries for the effects of a character's modifiers.
public static class CharacterModifierQueryExtensions
{
    extension(ICharacter character)
    {
        // One modifier type alone answers this. CanMove is the query that also takes the movement
        // range into account.
        public bool HasNoMovementModifier => character.Holds(ModifierType.NoMovement);
        public bool CanMoveThroughEnemies => character.Holds(ModifierType.MoveThroughEnemies);
        public bool CanMoveBetweenElevations => character.Holds(ModifierType.MoveBetweenElevations);
        // A flag of its own: CanMove doesn't read it, so whoever needs both must ask for both.
        public bool IsStationary => character.Holds(ModifierType.Stationary);
        public bool DoesBlockMovement => character.Holds(ModifierType.BlocksMovement);
        public bool DoesBlockLineOfSight => character.Holds(ModifierType.BlocksLineOfSight);
        public bool DoesBlockRetaliation => character.Holds(ModifierType.BlocksRetaliation);
        public bool DoesIgnoreLineOfSight => character.Holds(ModifierType.IgnoreLineOfSight);
        public bool HasNonAdjacentProtectionModifier => character.Holds(ModifierType.NonAdjacentProtection);
        public bool HasAdjacentProtectionModifier => character.Holds(ModifierType.AdjacentProtection);
        public bool HasUntargetableModifier => character.Holds(ModifierType.Untargetable);
        public bool HasReflectDebuffsModifier => character.Holds(ModifierType.ReflectDebuffs);
        public bool HasDamageImmunityModifier => character.Holds(ModifierType.DamageImmunity);
        public bool CannotBeKilled => character.Holds(ModifierType.CannotBeKilled);
        public bool IsReviveBlocked => character.Holds(ModifierType.BlockRevive);
        public bool IsResurrectBlocked => character.Holds(ModifierType.BlockResurrect);
        public bool IsReanimated => character.Holds(ModifierType.Reanimated);
        public bool ShouldIgnoreLifeStealEffect => character.Holds(ModifierType.IgnoreLifeStealEffect);
        // Negated, unlike the flags above: true as long as the character doesn't hold NoShields.
        public bool CanGainShields => !character.Holds(ModifierType.NoShields);
        // Both conditions are needed, since a character without NoMovement can still have its
        // range reduced to 0 by modifiers of the MovementRange stat.
        public bool CanMove => !character.HasNoMovementModifier && character.CurrentMoveRange > 0;
        // The order decides when several types are held: teleporting wins over flying, and walking
        // is what remains if neither is held.
        public CharacterMoveType MovementType =>
            character.Holds(ModifierType.TeleportMovement) ? CharacterMoveType.Teleport
            : character.Holds(ModifierType.FlyMovement) ? CharacterMoveType.Fly
            : CharacterMoveType.Walk;

        // This and the following factors are read with a start of 1. Each covers one circumstance,
        // which isn't checked here: the caller must know whether it applies before using the
        // factor.
        public float HealingActionsByThisActorMultiplier => character.GetMultiplierValue(ModifierType.ModifyHealingActionsByThisHero);
        public float CurrentHpDmgMultiplier => character.GetMultiplierValue(ModifierType.ModifyDmgFromHpModifiers);
        public float CurrentDotDamageTakenMultiplier => character.GetMultiplierValue(ModifierType.ModifyDotDamageTakenMultiplier);
        public float NonAdjacentDamageMultiplier => character.GetMultiplierValue(ModifierType.NonAdjacentDamageModifier);
        public float MeleeDamageMultiplier => character.GetMultiplierValue(ModifierType.MeleeDamageModifier);
        public float DamageFromAOEMultiplier => character.GetMultiplierValue(ModifierType.ModifyDamageFromAoe);
        public float DamageToAnyMultiplier => character.GetMultiplierValue(ModifierType.ModifyDamageToAny);
        public float DamageToHeroesMultiplier => character.GetMultiplierValue(ModifierType.ModifyDamageToHeroType);
        public float DamageToRegularBossesMultiplier => character.GetMultiplierValue(ModifierType.ModifyDamageToRegularBossType);
        public float DamageToLargeBossesMultiplier => character.GetMultiplierValue(ModifierType.ModifyDamageToLargeBossType);
        public float DamageToMinionsMultiplier => character.GetMultiplierValue(ModifierType.ModifyDamageToMinionType);
        public float DamageReceivedFromAnyMultiplier => character.GetMultiplierValue(ModifierType.ModifyDamageReceivedFromAny);
        public float DamageReceivedFromHeroesMultiplier => character.GetMultiplierValue(ModifierType.ModifyDamageReceivedFromHeroType);
        public float DamageReceivedFromRegularBossesMultiplier => character.GetMultiplierValue(ModifierType.ModifyDamageReceivedFromRegularBossType);
        public float DamageReceivedFromLargeBossesMultiplier => character.GetMultiplierValue(ModifierType.ModifyDamageReceivedFromLargeBossType);
        public float DamageReceivedFromMinionsMultiplier => character.GetMultiplierValue(ModifierType.ModifyDamageReceivedFromMinionType);
        public float DamageToShieldedEnemiesMultiplier => character.GetMultiplierValue(ModifierType.ModifyDamageToShieldedEnemies);
        public float DamageToHigherMaxHealthMultiplier => character.GetMultiplierValue(ModifierType.ModifyDamageToEnemiesWithHigherMaxHealth);
        public float DamageToFlyingMultiplier => character.GetMultiplierValue(ModifierType.ModifyDamageToFlyingEnemies);
        public float DamageWhenAutoAttackMultiplier => character.GetMultiplierValue(ModifierType.ModifyDamageOnAutoAttack);
        // A factor, read like those above and not an amount to subtract. The number of living
        // allies isn't included, so the caller has to account for it. The same holds for the other
        // queries per ally or enemy.
        public float DamageReductionPerLiveAlly => character.GetMultiplierValue(ModifierType.ModifyDamageReceivedPerEachLiveAlly);
        public float DamageReductionPerLiveEnemy => character.GetMultiplierValue(ModifierType.ModifyDamageReceivedPerEachLiveEnemy);
        public float DamageReductionPerDeadAlly => character.GetMultiplierValue(ModifierType.ModifyDamageReceivedEachDeadAlly);
        public float DamageReductionWhileHasLivingSummons => character.GetMultiplierValue(ModifierType.ModifyDamageReceivedWhileHasLivingSummons);
        public float DamagePerLiveAlly => character.GetMultiplierValue(ModifierType.ModifyDamageInflictedPerEachLiveAlly);
        public float DamagePerLiveEnemy => character.GetMultiplierValue(ModifierType.ModifyDamageInflictedPerEachLiveEnemy);
        public float DamageWithClassAdvantageMultiplier => character.GetMultiplierValue(ModifierType.ModifyDamageInflictedWithClassAdvantage);
        public float DamageFromClassAdvantageMultiplier => character.GetMultiplierValue(ModifierType.ModifyDamageReceivedFromClassAdvantage);
        public float DamageFromFlamesteelVulnerabilityMultiplier => character.GetMultiplierValue(ModifierType.FlamesteelVulnerability);
        public float DamageFromRimesteelVulnerabilityMultiplier => character.GetMultiplierValue(ModifierType.RimesteelVulnerability);
        public float DamageFromSparksteelVulnerabilityMultiplier => character.GetMultiplierValue(ModifierType.SparksteelVulnerability);
        // NoHealing is asked first and gives 0 whatever ModifyHealing says, so no healing bonus
        // can outweigh it.
        public float CurrentHpRestoreMultiplier =>
            character.Holds(ModifierType.NoHealing) ? 0 : character.GetMultiplierValue(ModifierType.ModifyHealing);

        // Whole numbers without limits: this one and the next three can also be negative.
        public int NonAdjacentAttacksModifier => character.Rounded(ModifierType.NonAdjacentAttacksModifier);
        public int DestroyShieldsBeforeAttack => character.Rounded(ModifierType.DestroyShieldsBeforeAttack);
        public int AppearanceMaterialType => character.Rounded(ModifierType.TechnicalAppearanceMaterial);
        public int ModifySummonedLevel => character.Rounded(ModifierType.ModifySummonedLevel);
        // Rounded down, not to the nearest number as in Rounded: 2.7 gives 2, and -0.5 gives -1.
        public int ReduceEnemyShieldDamageReduction => (int)MathF.Floor(character.Sum(ModifierType.ReduceEnemyShieldDamageReduction));

        // A fraction from 0 to 1, as are the next three, even where the name speaks of a chance.
        public float ReflectDamageMultiplier => character.Share(ModifierType.ReflectDamage);
        public float SelfHealOnAttackMultiplier => character.Share(ModifierType.SelfHealOnAttack);
        public float LeechMultiplier => character.Share(ModifierType.Leech);
        public float ExtendBuffDurationChance => character.Share(ModifierType.ExtendBuffDurationChance);
        // The share of defense that remains, from a sum in percent: 30 gives 1 - 0.3 = 0.7. A sum
        // of 100 or more gives 0, and a negative one gives 1, so defense can't rise through this.
        public float IgnoreDefenseMultiplier => Math.Clamp(1 - character.Sum(ModifierType.IgnoreDefense) / 100, 0, 1);

        // In percent from 0 to 100, unlike ExtendBuffDurationChance, which is a fraction.
        public int ChanceDestroyShieldBeforeAttack => character.Percent(ModifierType.ChanceDestroyShieldBeforeAttack);
        public int ChanceToCancelCriticalHit => character.Percent(ModifierType.CancelCriticalHit);
        // A change to a chance, not a chance itself, so it may be negative: a sum of -130.4 is
        // rounded to -130 and then limited to -100.
        public int ApplyBuffChanceModifier => Math.Clamp(character.Rounded(ModifierType.ModifyChanceToSetBuff), -100, 100);
        public int ApplyDebuffChanceModifier => Math.Clamp(character.Rounded(ModifierType.ModifyChanceToSetDebuff), -100, 100);
        // The caller chooses the type of resistance. Negative sums count as 0, but there is no
        // upper limit here, so the result can exceed 100.
        public int ResistanceModifierChanceValue(ModifierType resistanceModifier) => Math.Max(0, character.Rounded(resistanceModifier));

        // Starts from 1, the neutral value of a factor. Reading an additive type this way would
        // make its result too large by that 1; such types need Sum.
        public float GetMultiplierValue(ModifierType type) => character.GetModifierValue(1, type);

        bool Holds(ModifierType type) => character.ContextData.HoldsModifier(type);
        // Starts from 0, the neutral value of an addition, and applies no limits.
        float Sum(ModifierType type) => character.GetModifierValue(0, type);
        // MathF.Round takes halves to the even neighbor: 2.5 gives 2, but 3.5 gives 4.
        int Rounded(ModifierType type) => (int)MathF.Round(character.Sum(type));
        // Expects fractions: 0.25 stays 0.25 and 1.4 becomes 1. A value meant as 25 percent but
        // given as 25 would also count as 1.
        float Share(ModifierType type) => Math.Clamp(character.Sum(type), 0, 1);
        // Limits first, then cuts off the decimals: 12.9 gives 12, and 130 gives 100.
        int Percent(ModifierType type) => (int)Math.Clamp(character.Sum(type), 0, 100);
    }
}
