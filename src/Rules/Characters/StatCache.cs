namespace Game.Characters;

/// Values of one character's modifiers. Each is valid for one generation and one base, as the same modifier can be asked for as a
/// factor and as a sum. Only what battles ask for again and again is kept: the stats with everything that counts, and
/// the other modifiers without growth.
sealed class StatCache
{
    static readonly bool[] stats = [.. Enumerable.Range(0, CharacterModifier.TypesCount).Select(type => Enum.IsDefined((CharacterStatType)type))];

    /// Most characters are never asked: they stay at home, or the battle ends before their wave.
    Answer[]? answers;

    record struct Answer(int Generation, float Base, float Value);

    public static bool Keeps(ModifierType type, StatFilter filter) => filter == (stats[(int)type] ? StatFilter.All : StatFilter.NoProgression);

    public bool TryGet(ModifierType type, float baseValue, int generation, out float value)
    {
        var answer = answers == null ? default : answers[(int)type];
        value = answer.Value;
        return answer.Generation == generation && answer.Base == baseValue;
    }

    public float Keep(ModifierType type, float baseValue, int generation, float value)
    {
        (answers ??= new Answer[CharacterModifier.TypesCount])[(int)type] = new(generation, baseValue, value);
        return value;
    }
}
