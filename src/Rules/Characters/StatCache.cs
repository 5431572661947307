namespace Game.Characters;

/// Answers about one character, each good for one generation. Only what battles ask for over and over is kept: the stats with
/// everything that counts, and the other modifiers without growth.
sealed class StatCache
{
    const int Size = (int)ModifierType.BlockExtraTurns + 1;

    static readonly bool[] stats = [.. Enumerable.Range(0, Size).Select(type => Enum.IsDefined((CharacterStatType)type))];

    /// Most characters are never asked: they stay at home, or the battle ends before their wave.
    float[]? values;

    /// The types that have been asked for in this generation, one bit each.
    UInt128 known;
    int generation;

    public static bool Keeps(ModifierType type, StatFilter filter) => filter == (stats[(int)type] ? StatFilter.All : StatFilter.NoProgression);

    public bool TryGet(ModifierType type, int generation, out float value)
    {
        var isKnown = generation == this.generation && (known >> (int)type & 1) != 0;
        value = isKnown ? values![(int)type] : 0;
        return isKnown;
    }

    public float Keep(ModifierType type, int generation, float value)
    {
        if (generation != this.generation) (known, this.generation) = (0, generation);
        known |= UInt128.One << (int)type;
        return (values ??= new float[Size])[(int)type] = value;
    }
}
