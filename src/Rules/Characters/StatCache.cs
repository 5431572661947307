namespace Game.Characters;

/// Caches the modified values of one character. An entry is valid for one base value, and until the character changes, which increases the generation. Only
/// values that battles read repeatedly are cached: the complete stats, and other modifiers without growth.
sealed class StatCache
{
    static readonly bool[] stats = [.. Enumerable.Range(0, CharacterModifier.TypesCount).Select(type => Enum.IsDefined((CharacterStatType)type))];

    /// The cached stat values, by modifier type. The array is created on first use, since most characters never need it.
    Answer[]? answers;

    record struct Answer(int Generation, float Base, float Value);

    public static bool CanStore(ModifierType type, StatFilter filter) => filter == (stats[(int)type] ? StatFilter.All : StatFilter.NoProgression);

    public bool TryGet(ModifierType type, float baseValue, int generation, out float value)
    {
        var answer = answers == null ? default : answers[(int)type];
        value = answer.Value;
        return answer.Generation == generation && answer.Base == baseValue;
    }

    public float Store(ModifierType type, float baseValue, int generation, float value)
    {
        (answers ??= new Answer[CharacterModifier.TypesCount])[(int)type] = new(generation, baseValue, value);
        return value;
    }
}
