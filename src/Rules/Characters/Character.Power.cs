using Game.Characters.Abilities;

namespace Game.Characters;

public sealed partial class Character
{
    const float HEALTH_MODIFIER = 4, PIERCE_MODIFIER = 200, DRAGON_ATTACK_MODIFIER = 5, AURA_MODIFIER = 5000;
    const float BLOCK_POWER_FACTOR = 1.5f, CRIT_POWER_FACTOR = 0.5f, TALENTS_FACTOR = 7;

    float? abilitiesPowerInBattle;

    public int PrecalculatedPower { get; private set; }
    public void PrecalculatePower() => PrecalculatedPower = Power;

    /// The one number by which characters are compared.
    public int Power => Math.Max(1, (int)MathF.Round(IsDragon ? CalcDragonPower() : CalcHeroPower()));

    float CalcHeroPower()
    {
        var talents = Data.selectedTalentPerTier?.Count ?? 0;
        var core = Stat(CharacterStatType.MaxHealth) / HEALTH_MODIFIER
            + PiercingAttack
            + Stat(CharacterStatType.Defense)
            + Math.Min(Stat(CharacterStatType.BlockRate) / 100, 1) * Stat(CharacterStatType.BlockDamage) * BLOCK_POWER_FACTOR
            + Math.Min(Stat(CharacterStatType.CriticalRate) / 100, 1) * Stat(CharacterStatType.CriticalDamage) * CRIT_POWER_FACTOR
            + TALENTS_FACTOR * talents * (talents + 1);
        var shieldFactor = 0.85f + 0.3f * Math.Min(Stat(CharacterStatType.ShieldEfficiency) / 100, 1);
        return shieldFactor * (core * AbilitiesPower * GetMovementRangeMultiplier(BaseData.MovementRange) * GetAbilityRangeMultiplier(BaseData.AbilityRange));
    }

    float CalcDragonPower() => PiercingAttack * AbilitiesPower * DRAGON_ATTACK_MODIFIER + CalcAurasPower() * AURA_MODIFIER;

    float CalcAurasPower() => ContextData.CharacterAuras.Sum(aura => WeightOf(aura.Modifier.ModifierType) * (aura.Modifier.Value - 1) * this.AuraModifier);

    float PiercingAttack => MathF.Exp(Math.Min(Stat(CharacterStatType.Pierce), 100) / PIERCE_MODIFIER) * Stat(CharacterStatType.Attack);


    /// In a battle nobody learns anything.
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

    public static float GetMovementRangeMultiplier(int movementRange) => movementRange switch { 0 or 2 => 1, 1 => 0.8f, _ => 1.15f };
    public static float GetAbilityRangeMultiplier(int abilityRange) => abilityRange switch { 1 => 0.9f, 2 => 1, _ => 1.15f };
}
