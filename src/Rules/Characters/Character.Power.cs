/*
 * Condenses a character into one number. Heroes are rated by their stats, talents, abilities and
 * ranges, dragons only by piercing attack, abilities and auras. Power picks the formula, rounds
 * the result and keeps it at 1 or more. Both formulas multiply by the power of the abilities,
 * which is kept in battle until ResetStatCache clears it.
 */
using Game.Characters.Abilities;

namespace Game.Characters;

public sealed partial class Character
{
    const float HEALTH_MODIFIER = 4, PIERCE_MODIFIER = 200, DRAGON_ATTACK_MODIFIER = 5, AURA_MODIFIER = 5000;
    const float BLOCK_POWER_FACTOR = 1.5f, CRIT_POWER_FACTOR = 0.5f, TALENTS_FACTOR = 7;

    float? abilitiesPowerInBattle;

    /// <summary>
    /// Stays 0 until PrecalculatePower is called, and keeps that result when stats change later.
    /// </summary>
    public int PrecalculatedPower { get; private set; }
    public void PrecalculatePower() => PrecalculatedPower = Power;

    /// The character's strength as a single number, for comparing characters.
    public int Power => Math.Max(1, (int)MathF.Round(IsDragon ? CalcDragonPower() : CalcHeroPower()));

    float CalcHeroPower()
    {
        // The talent bonus grows faster than the count: 1 talent adds 7 * 1 * 2 = 14, 2 add 42 and
        // 3 add 84. Missing talent data counts as 0.
        var talents = Data.selectedTalentPerTier?.Count ?? 0;
        var core = CalcStatsPower(Stat(CharacterStatType.MaxHealth), Stat(CharacterStatType.Attack),
            Stat(CharacterStatType.Pierce), Stat(CharacterStatType.Defense),
                Stat(CharacterStatType.BlockRate), Stat(CharacterStatType.BlockDamage),
                Stat(CharacterStatType.CriticalRate), Stat(CharacterStatType.CriticalDamage))
            + TALENTS_FACTOR * talents * (talents + 1);
        return GetShieldFactor(Stat(CharacterStatType.ShieldEfficiency))
            * (core * AbilitiesPower * GetMovementRangeMultiplier(BaseData.MovementRange) * GetAbilityRangeMultiplier(BaseData.AbilityRange));
    }

    /// <summary>
    /// The auras are added after the multiplication, so the power of the abilities doesn't scale
    /// them.
    /// </summary>
    float CalcDragonPower() =>
        CalcPiercingAttack(Stat(CharacterStatType.Attack), Stat(CharacterStatType.Pierce)) * AbilitiesPower * DRAGON_ATTACK_MODIFIER
            + CalcAurasPower() * AURA_MODIFIER;

    /// <summary>
    /// An unlocked aura that adds 20 to attack gives 5 * 0.2 = 1 before AuraModifier. Types with
    /// weight 0 contribute nothing.
    /// </summary>
    float CalcAurasPower() => ContextData.CharacterAuras.Sum(aura => WeightOf(aura.Modifier.ModifierType) * ShareOf(aura.Modifier) * this.AuraModifier);

    /// The modifier's effect as a fraction: 0.2 for an increase by 20 %, whether it is stored as the added value 20 or as the factor 1.2.
    static float ShareOf(CharacterModifier modifier) =>
        modifier.OperationType == CharacterModifier.ModifyOperationType.Add ? modifier.Value / 100 : modifier.Value - 1;

    /// The power of all abilities. They don't change during a battle, so it is calculated only once there.
    float AbilitiesPower => ContextData.Battle == null ? CalcAbilitiesPower() : abilitiesPowerInBattle ??= CalcAbilitiesPower();
    float CalcAbilitiesPower() => AbilityPower.GetAbilitiesPower(BaseData.characterAbilities ?? [], BaseData.characterTraits ?? [], Data);

    float Stat(CharacterStatType type) => GetStatValueByType(type, StatFilter.PreContext);

    static float WeightOf(ModifierType type) => type switch
    {
        ModifierType.ModifyAttack or ModifierType.ModifyPierce => 5,
        ModifierType.ModifyMaxHealth or ModifierType.ModifyDefense => 3,
        ModifierType.ModifyBlockDamage => 2,
        ModifierType.ModifyCriticalDamage => 1,
        _ => 0,
    };

    /// <summary>
    /// Rates count as fractions and are capped at 100 %. A block rate of 50 with 200 block damage
    /// adds 0.5 * 200 * 1.5 = 150, while the same critical values add only 50.
    /// </summary>
    public static float CalcStatsPower(float health, float attack, float pierce, float defense,
        float blockRate, float blockDamage, float criticalRate, float criticalDamage) =>
        health / HEALTH_MODIFIER + CalcPiercingAttack(attack, pierce) + defense
        + Math.Min(blockRate / 100, 1) * blockDamage * BLOCK_POWER_FACTOR + Math.Min(criticalRate / 100, 1) * criticalDamage * CRIT_POWER_FACTOR;

    /// <summary>
    /// Pierce 0 leaves the attack unchanged. Pierce 100 or more multiplies it by e^0.5, about 1.65.
    /// </summary>
    static float CalcPiercingAttack(float attack, float pierce) => MathF.Exp(Math.Min(pierce, 100) / PIERCE_MODIFIER) * attack;

    /// <summary>
    /// Runs from 0.85 at efficiency 0 through 1 at 50 to 1.15 at 100 and above.
    /// </summary>
    public static float GetShieldFactor(float shieldEfficiency) => 0.85f + 0.3f * Math.Min(shieldEfficiency / 100, 1);
    public static float GetMovementRangeMultiplier(int movementRange) => movementRange switch { 0 or 2 => 1, 1 => 0.8f, _ => 1.15f };
    public static float GetAbilityRangeMultiplier(int abilityRange) => abilityRange switch { 1 => 0.9f, 2 => 1, _ => 1.15f };
}
