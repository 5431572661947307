namespace Backend.Users;

/// Random numbers that depend only on the arguments, so that the same question always gets the same answer.
static class StableRandom
{
    /// A random number from 0 (inclusive) to 1 (exclusive). The same arguments always give the same number. `entityId` is the number of a simulated player or
    /// guild, `purpose` stands for the decision, and `ordinal` distinguishes its repetitions, for example by day.
    public static double Of(int seed, long entityId, int purpose, long ordinal = 0)
    {
        var bits = Mix(Mix(Mix((ulong)(uint)seed << 32 | (uint)purpose) + (ulong)entityId) + (ulong)ordinal);
        return (bits >> 11) / (double)(1UL << 53);
    }

    public static int HashOf(string text)
    {
        var hash = 2166136261u;
        foreach (var character in text) hash = (hash ^ character) * 16777619;
        return (int)hash;
    }

    static ulong Mix(ulong bits)
    {
        bits = (bits + 0x9E3779B97F4A7C15) * 0xBF58476D1CE4E5B9;
        bits = (bits ^ bits >> 31) * 0x94D049BB133111EB;
        return bits ^ bits >> 29;
    }
}
