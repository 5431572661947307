using Game.Characters.Abilities;

namespace Game.Characters.Definitions;

/// Gives health, attack and defense to those whose row tells none. Rarer characters have more, and whoever knows better skills,
/// walks or reaches farther has less; a role divides it its own way.
static class CharacterBudget
{
    /// The power of a rare hero at the first level.
    const float POWER = 194, SHIELD_FACTOR = .85f, MINION_SHARE = .4f;
    const float CRITICAL_RATE = 15, CRITICAL_DAMAGE = 50, CRITICAL_POWER = CRITICAL_RATE / 100 * CRITICAL_DAMAGE / 2;

    static readonly float[] worthOfRarity = [.8f, .9f, 1, 1.15f, 1.3f];

    public static CharacterBaseData Spend(CharacterBaseData definition)
    {
        if (definition is { attack: > 0 } or { characterAbilities: null or [] }) return definition;
        var skills = AbilityPower.GetAbilitiesPower(definition.characterAbilities, definition.characterTraits ?? [], new(definition.id, 1, 1, 0))
            * Character.GetMovementRangeMultiplier(definition.MovementRange) * Character.GetAbilityRangeMultiplier(definition.AbilityRange);
        var core = POWER * worthOfRarity[definition.charValue.RarityIndex()] * (definition.type == CharacterTypes.CharacterTypeMinion ? MINION_SHARE : 1) / (SHIELD_FACTOR * skills) - CRITICAL_POWER;
        var attack = AttackShare(definition.Role.ToCategory());
        return definition with
        {
            attack = attack * core,
            defense = attack * core / 2.5f,
            health = 4 * (1 - 1.4f * attack) * core * (definition.type == CharacterTypes.CharacterTypeBoss ? 4 : 1),
            criticalRate = CRITICAL_RATE,
            criticalDamage = CRITICAL_DAMAGE,
        };
    }

    static float AttackShare(CharacterRoleCategory? category) => category switch
    {
        CharacterRoleCategory.Ranged => .44f,
        CharacterRoleCategory.Tank => .24f,
        CharacterRoleCategory.Support => .3f,
        _ => .38f,
    };
}
