namespace Game.Characters.Definitions;

/// Gives health, attack and defense to those whose row tells none: rarer characters have more, and a role divides it its own way.
static class CharacterBudget
{
    const float CORE = 230, CRITICAL_RATE = 15, CRITICAL_DAMAGE = 50;

    static readonly float[] worthOfRarity = [.8f, .9f, 1, 1.15f, 1.3f];

    public static CharacterBaseData Spend(CharacterBaseData definition)
    {
        if (definition is { attack: > 0 } or { health: > 0 } || ShareOf(definition.type) is not (> 0 and var share)) return definition;
        var core = CORE * worthOfRarity[definition.charValue.RarityIndex()] * share;
        var attack = AttackShare(definition.Role.ToCategory());
        return definition with
        {
            attack = attack * core,
            defense = attack * core / 2.5f,
            health = 4 * (1 - 1.4f * attack) * core * (definition.type == CharacterTypes.CharacterTypeBoss ? 4 : 1),
            criticalRate = definition.criticalRate > 0 ? definition.criticalRate : CRITICAL_RATE,
            criticalDamage = definition.criticalDamage > 0 ? definition.criticalDamage : CRITICAL_DAMAGE,
        };
    }

    /// Enemies have less than heroes: a party keeps its wounds from wave to wave.
    static float ShareOf(CharacterTypes type) => type switch
    {
        CharacterTypes.CharacterTypeHero => 1,
        CharacterTypes.CharacterTypeEnemy or CharacterTypes.CharacterTypeBoss => .75f,
        CharacterTypes.CharacterTypeMinion => .4f,
        _ => 0,
    };

    static float AttackShare(CharacterRoleCategory? category) => category switch
    {
        CharacterRoleCategory.Ranged => .44f,
        CharacterRoleCategory.Tank => .24f,
        CharacterRoleCategory.Support => .3f,
        _ => .38f,
    };
}
