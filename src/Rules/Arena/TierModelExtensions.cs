namespace Game.Arena;

public static class TierModelExtensions
{
    /// The arena tier that belongs to this score, and the next one. Both are the same for the highest tier. The list must begin with the lowest tier.
    public static (TierModel? Current, TierModel? Next) GetPlayerTiers(this IReadOnlyList<TierModel> tiers, long playerScore)
    {
        if (tiers.Count == 0) return (null, null);
        var (current, next) = (tiers[0], tiers[0]);
        foreach (var tier in tiers)
        {
            next = tier;
            if (playerScore < tier.MinScore) break;
            current = tier;
        }
        return (current, next);
    }

    /// The player's arena tiers before and after a change of his score. Null if the tier stays the same. Leaving the highest tier isn't detected.
    public static (TierType From, TierType To)? FindTierChange(this IReadOnlyList<TierModel> tiers, int oldScore, int newScore)
    {
        var (before, above) = tiers.GetPlayerTiers(oldScore);
        var after = tiers.GetPlayerTiers(newScore).Current;
        return before is null || before == above || before == after ? null : (before.Type, after!.Type);
    }
}
