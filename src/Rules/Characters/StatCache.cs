namespace Game.Characters;

/// Answers about one character, each good for one generation. Only what battles ask for over and over is kept: the stats with
/// everything that counts, the other modifiers without growth.
sealed class StatCache
{
    readonly (float Value, int Generation)[] values = new (float, int)[(int)ModifierType.BlockExtraTurns + 1];

    public static bool Keeps(ModifierType type, StatFilter filter) => filter == (IsStat(type) ? StatFilter.All : StatFilter.NoProgression);

    public bool TryGet(ModifierType type, int generation, out float value)
    {
        ref var kept = ref values[(int)type];
        value = kept.Value;
        return kept.Generation == generation;
    }

    public float Keep(ModifierType type, int generation, float value)
    {
        values[(int)type] = (value, generation);
        return value;
    }

    static bool IsStat(ModifierType type) => type is ModifierType.ModifyAttack or ModifierType.ModifyDefense or ModifierType.ModifyCriticalDamage
        or ModifierType.ModifyCriticalRate or ModifierType.ModifyBlockDamage or ModifierType.ModifyBlockRate or ModifierType.ModifyMovementRange
        or ModifierType.ModifySkillRange or ModifierType.ModifyMaxHealth or ModifierType.ModifyPierce or ModifierType.ModifyShieldDamageReduction;
}
