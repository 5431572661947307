namespace Game.Characters;

/// Answers about one character, each good for one generation. Only what battles ask for over and over is kept: the stats with
/// everything that counts, and the other modifiers without growth.
sealed class StatCache
{
    const int Size = (int)ModifierType.BlockExtraTurns + 1;

    static readonly bool[] stats = [.. Enumerable.Range(0, Size).Select(type => Enum.IsDefined((CharacterStatType)type))];

    /// Most characters are never asked: they stay at home, or the battle ends before their wave.
    (float Value, int Generation)[]? values;

    public static bool Keeps(ModifierType type, StatFilter filter) => filter == (stats[(int)type] ? StatFilter.All : StatFilter.NoProgression);

    public bool TryGet(ModifierType type, int generation, out float value)
    {
        (value, var from) = values?[(int)type] ?? default;
        return from == generation;
    }

    public float Keep(ModifierType type, int generation, float value)
    {
        (values ??= new (float, int)[Size])[(int)type] = (value, generation);
        return value;
    }
}
