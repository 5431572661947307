using Game.Characters.Abilities;

namespace Game.Characters.Definitions;

/// Generates the stats of characters for which the content defines none. Rarer characters get more; those with better skills, more movement or longer range
/// get less. The role determines how the stats are distributed.
static class CharacterStatGenerator
{
    /// The power of a rare hero at the first level.
    const float POWER = 194;

    /// The strength of enemies compared to heroes. Enemies get lower stats, since a party keeps its damage from wave to wave.
    const float ENEMY_SHARE = .75f, MINION_SHARE = .4f, BOSS_HEALTH = 3;

    /// Default stats in percent: the damage absorbed by a shield, the damage that ignores defense, and the chance of a critical hit.
    const float SHIELD_EFFICIENCY = 50, PIERCE = 20, CRITICAL_RATE = 15;

    static readonly float[] worthOfRarity = [.8f, .9f, 1, 1.15f, 1.3f];

    public static CharacterBaseData Spend(CharacterBaseData definition)
    {
        // dragons can't be attacked, so they need no other stats
        if (definition is { IsDragon: true, attack: > 0, pierce: 0 }) return definition with { pierce = PIERCE };
        if (definition is { attack: > 0 } or { characterAbilities: null or [] }) return definition;
        var skills = AbilityPower.GetAbilitiesPower(definition.characterAbilities, definition.characterTraits ?? [], new(definition.id, 1, 1, 0))
            * Character.GetMovementRangeMultiplier(definition.MovementRange) * Character.GetAbilityRangeMultiplier(definition.AbilityRange);
        var (health, attack, defense, blockRate) = Split(definition.Role.ToCategory());
        (health, attack) = (health / definition.Ferocity, attack * definition.Ferocity);
        var (critical, block) = (attack / 2, defense);
        var pierce = definition.pierce > 0 ? definition.pierce : PIERCE;
        var worth = Character.CalcStatsPower(health, attack, pierce, defense, blockRate,
            block, CRITICAL_RATE, critical) * Character.GetShieldFactor(SHIELD_EFFICIENCY);
        var scale = POWER * worthOfRarity[definition.charValue.RarityIndex()] * ShareOf(definition.type) * definition.Budget / (skills * worth);
        return definition with
        {
            health = health * scale * (definition.type == CharacterTypes.CharacterTypeBoss ? BOSS_HEALTH : 1),
            attack = attack * scale,
            defense = defense * scale,
            pierce = pierce,
            shieldEfficiency = SHIELD_EFFICIENCY,
            blockRate = blockRate,
            BlockDamage = block * scale,
            criticalRate = CRITICAL_RATE,
            criticalDamage = critical * scale,
        };
    }

    /// The distribution of stats by role. With these values, a warrior dies from the fourth hit of an equally strong one.
    static (float Health, float Attack, float Defense, float BlockRate) Split(CharacterRoleCategory? category) => category switch
    {
        CharacterRoleCategory.Ranged => (130, 56, 10, 5),
        CharacterRoleCategory.Tank => (175, 40, 18, 25),
        CharacterRoleCategory.Support => (160, 48, 12, 5),
        _ => (145, 50, 14, 10),
    };

    static float ShareOf(CharacterTypes type) => type switch
    {
        CharacterTypes.CharacterTypeEnemy => ENEMY_SHARE,
        CharacterTypes.CharacterTypeMinion => MINION_SHARE,
        _ => 1,
    };
}
