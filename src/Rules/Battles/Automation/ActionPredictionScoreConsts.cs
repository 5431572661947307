/*
 * Turns predicted effects of actions into comparable numbers for the auto-battle. The methods
 * weigh damage, healing, statuses, summons and kills by the kind of target.
 * ActionPredictionResult.GetEffectsScore then combines the summed scores with KillScore and
 * CooldownFactor, so changing a weight shifts the choice between unlike actions. The class keeps
 * no state, but GetSpawnScore relies on the planner's cached surroundings.
 */
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;

namespace Game.Battles.Automation;

/// Weights that the auto-battle uses to rate actions.
public static class ActionPredictionScoreConsts
{
    public const float UsingPreviousCharacterMultiplier = 1.5f;
    /// <summary>
    /// Divided by the distance to the tile plus 1: a kill without moving counts 5 times, at
    /// distance 4 once, and farther away less than once.
    /// </summary>
    public const float KillStreakFactor = 5;
    public const float ExtraTurnCasterDeferralMultiplier = 0.2f;
    public const float NonGuaranteedMultiplier = 0.5f;
    public const float MaybeKillMultiplier = 0.2f;
    /// <summary>
    /// The HealthPercentage at which healing counts with factor 1. GetHealScore uses it as the
    /// numerator, so at 0.25 the same healing counts twice.
    /// </summary>
    public const float HealHpPercentageDivider = 0.5f;
    public const float MaxHealthChangeMultiplier = 2.5f;
    public const float MovementMultiplier = 0.1f;
    public const float StatusMultiplier = 0.1f;
    public const float ExistingStatusMultiplier = 0.25f;
    public const float CopyStatusMultiplier = 0.05f;
    public const float ReviveMultiplier = 3;
    public const float HeldReviveWithoutTargetMultiplier = 0.25f;
    public const float ResetCooldownMultiplier = 0.25f;
    public const float SpawnMultiplier = 2;
    public const float AddShieldMultiplier = 0.15f;
    /// <summary>
    /// Not a hard limit but the value that GetCappedHp approaches: a CurrHealth of 250000 yields
    /// about 158000.
    /// </summary>
    public const float HP_CAP = 250000;

    /// The auto-battle's score for the tile on which the character already stands. It is slightly above 0, so that he only moves if another tile is really
    /// better.
    public const float LocationInstantScore = float.Epsilon;
    public const float LocationStatusMultiplier = 0.25f;
    public const float LocationAdjacentEnemyScore = 0.25f;
    public const float LocationAdjacentAllyScore = 0.25f;
    public const float LocationInAbilityRangeEnemyScore = 0.1f;
    public const float LocationInAbilityRangeAllyScore = 0.1f;
    public const float LocationAdjacentStatusMultiplier = 0.25f;

    /// <summary>
    /// GetEffectsScore adds 1 to the sum of these and multiplies by it, so a sure kill of an
    /// ordinary target doubles the score, while a possible one gives 1.2. Avoided targets add
    /// nothing.
    /// </summary>
    public static float KillScore(ICharacter target) =>
        target.IsAIFlagSet(AutomationSchemaFlags.AvoidAsTarget) ? 0 : IsLesser(target) ? 0.5f : 1;

    /// <summary>
    /// Type and role multiply: a minion with the Healer role gets 0.5 * 1.5 = 0.75.
    /// </summary>
    public static float DamageMultiplierPerTarget(ICharacter target) =>
        target.IsAIFlagSet(AutomationSchemaFlags.AvoidAsTarget) ? 0 : DamageWeight(target.Type) * DamageWeight(target.Role);

    public static float HealMultiplierPerTarget(ICharacter target) => target.Type switch
    {
        CharacterTypes.CharacterTypeMinion => 0.5f,
        CharacterTypes.CharacterTypeDynamicBattleObject => 0.1f,
        _ => 1,
    };

    /// <summary>
    /// With 0 for dynamic battle objects, changing their maximum health earns no score, and
    /// AddScore ignores scores that aren't positive.
    /// </summary>
    public static float MaxHealthMultiplierPerTarget(ICharacter target) => target.Type switch
    {
        CharacterTypes.CharacterTypeMinion => 0.5f,
        CharacterTypes.CharacterTypeDynamicBattleObject => 0,
        _ => 1,
    };

    public static float GetHealScore(ICharacter target, int healing) =>
        healing * HealMultiplierPerTarget(target) * (HealHpPercentageDivider / target.HealthPercentage);

    public static float GetChangeMaxHealthScore(ICharacter target, int maxHealthDelta) =>
        MaxHealthMultiplierPerTarget(target) * maxHealthDelta * MaxHealthChangeMultiplier;

    /// The target's health for the auto-battle's ratings. The more health it has, the less each further point counts.
    public static float GetCappedHp(ICharacter target) => (1 - MathF.Exp(-target.CurrHealth / HP_CAP)) * HP_CAP;

    public static float GetStatusScore(ICharacter bearer, float statusPower) => StatusMultiplier * GetCappedHp(bearer) * statusPower;

    /// <summary>
    /// The minion may not be on the battlefield yet, so dto.Character tells the planner whose side
    /// it joins. ScorePlaceAgain reuses the captured positions while the minion and ability stay
    /// the same, so nobody may move between such calls. Off the map the tile counts 0, which leaves
    /// twice the minion's maximum health.
    /// </summary>
    public static float GetSpawnScore(CharacterAbilityExecutionDTO dto, GridPosition position, ICharacter minion) =>
        dto.Utils.Planner.ScorePlaceAgain(position, false, minion, minion.ContextData.CharacterAbilities.FirstOrDefault(), dto.Character)
            + SpawnMultiplier * minion.MaxHealth;

    /// <summary>
    /// Scales the rating of the effects but not that of the tile, which GetScore adds afterwards.
    /// Cooldowns of 5 or more share the lowest factor.
    /// </summary>
    public static float CooldownFactor(int cooldown) => cooldown switch
    {
        0 or 1 => 1,
        2 => 0.9f,
        3 => 0.85f,
        4 => 0.8f,
        _ => 0.75f,
    };

    static bool IsLesser(ICharacter target) => target.Type is CharacterTypes.CharacterTypeMinion or CharacterTypes.CharacterTypeDynamicBattleObject;

    static float DamageWeight(CharacterTypes type) => type switch
    {
        CharacterTypes.CharacterTypeMinion => 0.5f,
        CharacterTypes.CharacterTypeDynamicBattleObject => 0.2f,
        _ => 1,
    };

    static float DamageWeight(CharacterRole role) => role switch
    {
        CharacterRole.Summoner => 1.1f,
        CharacterRole.Wizard or CharacterRole.Leader => 1.25f,
        CharacterRole.Healer => 1.5f,
        _ => 1,
    };
}
