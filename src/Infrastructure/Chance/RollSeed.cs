namespace Infrastructure.Chance;

/// Computes the seed of a random roll from the account and the roll, so that restarting the game or changing the device gives the same result.
public static class RollSeed
{
    const ulong FNV_OFFSET_BASIS = 14695981039346656037;
    const ulong FNV_PRIME = 1099511628211;
    const ulong SEED_SECRET = 0x5A0C2D61E84B73F9;

    public static int For(string? accountId, RollDomain domain, long entityId, long ordinal, long variant = 0)
    {
        var hash = Mix(FNV_OFFSET_BASIS, SEED_SECRET, bytes: 8);
        if (string.IsNullOrEmpty(accountId)) hash = Mix(hash, 0, bytes: 8);
        foreach (var letter in accountId ?? "") hash = Mix(hash, letter, bytes: 2);
        hash = Mix(hash, (ulong)domain, bytes: 8);
        hash = Mix(hash, (ulong)entityId, bytes: 8);
        hash = Mix(hash, (ulong)ordinal, bytes: 8);
        hash = Mix(hash, (ulong)variant, bytes: 8);
        return (int)((hash >> 32 ^ hash) & int.MaxValue);
    }

    /// Hashes the value's bytes, the lowest first.
    static ulong Mix(ulong hash, ulong value, int bytes)
    {
        for (; bytes > 0; bytes--, value >>= 8) hash = (hash ^ value & 0xFF) * FNV_PRIME;
        return hash;
    }
}
