using Game.Characters;
using static Game.Characters.ModifierType;

namespace Game.Wording.Abilities;

/// Determines the texts that describe a character's modifiers to the player, such as a change of his damage.
static class ModifierTextKeys
{
    /// The type of a modifier's value: none, a stat, a percentage of a stat, another percentage, a percentage of damage, or a count.
    public enum Kinds { Flag, Stat, Percent, Share, Damage, Count }

    /// The localization key of a modifier's description. Null for stats, which are described by name and value.
    public static string? KeyOf(ModifierType type) => type switch
    {
        _ when GameConsts.InlineSprites.BaseStatSpriteName(type) is not null => null,
        FlamesteelVulnerability or RimesteelVulnerability or SparksteelVulnerability => KeyOf(ModifyDamageReceivedFromAny),
        ModifyDmgFromHpModifiers => KeyOf(ModifyDotDamageTakenMultiplier),
        _ => $"Phrases.Modifier.{type}",
    };

    public static Kinds KindOf(ModifierType type) => type switch
    {
        ModifyAttack or ModifyDefense or ModifyCriticalDamage or ModifyBlockDamage or ModifyMovementRange or ModifySkillRange or ModifyMaxHealth
            or ModifySummonedLevel => Kinds.Stat,
        ModifyResistance or ModifyCriticalRate or ModifyBlockRate or IgnoreDefense or ModifyPierce or ModifyShieldDamageReduction or ModifyChanceToSetBuff
            or ModifyChanceToSetDebuff or ResistDebuffFrozenChilled or ResistDebuffBleeding => Kinds.Percent,
        ModifyHealing or ModifyHealingActionsByThisHero or SelfHealOnAttack or Leech or ExtendBuffDurationChance or ChanceDestroyShieldBeforeAttack
            or ReduceEnemyShieldDamageReduction or CancelCriticalHit => Kinds.Share,
        HpLink or NonAdjacentDamageModifier or ReflectDamage or MeleeDamageModifier or ModifyDmgFromHpModifiers or ModifyDotDamageTakenMultiplier
            or (>= ModifyDamageFromAoe and <= ModifyDamageReceivedFromAny) or (>= FlamesteelVulnerability and <= SparksteelVulnerability)
            or ModifyDamageToReanimatedEnemies or ModifyDamageReceivedWhileHasLivingSummons => Kinds.Damage,
        DestroyShieldsBeforeAttack or NonAdjacentAttacksModifier => Kinds.Count,
        _ => Kinds.Flag,
    };
}
