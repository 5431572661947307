namespace Game.Arena;

public static class TierModelExtensions
{
    /// The tier that holds the score, and the one above it; on top both are the same. The lowest tier comes first in the list.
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

    /// Null for who stays in a tier, and also for who falls from the highest.
    public static (TierType From, TierType To)? FindTierChange(this IReadOnlyList<TierModel> tiers, int oldScore, int newScore)
    {
        var (before, above) = tiers.GetPlayerTiers(oldScore);
        var after = tiers.GetPlayerTiers(newScore).Current;
        return before is null || before == above || before == after ? null : (before.Type, after!.Type);
    }
}
