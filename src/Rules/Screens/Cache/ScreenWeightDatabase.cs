namespace Game.Screens.Cache;

public sealed class ScreenWeightDatabase : IScreenWeightDatabase
{
    /// Small screens; with them the largest tier has room for everything that waits behind the home.
    public IReadOnlyDictionary<string, float> Weights { get; init; } = new Dictionary<string, float>
    {
        ["InfoTooltipScene"] = .25f,
        ["EmpireStructureInfoDialogMainScene"] = .25f,
        ["DailyCalendarScene"] = .5f,
        ["NewsAnnouncementScene"] = .5f,
        ["PlayModesScene"] = .5f,
        ["ShopScene"] = .5f,
    };

    /// The first one that is large enough for the device counts, else the last one.
    public MemoryTier[] Tiers { get; init; } = [new(3071, 2, 0), new(4095, 6, 15), new(6143, 8, 20), new(int.MaxValue, 10, 30)];

    public float GetWeight(string sceneName) => Weights.GetValueOrDefault(sceneName, 1);
    public float GetCapForMemorySize(int memorySizeMb) => Tier(memorySizeMb).Cap;
    public TimeSpan GetTtlForMemorySize(int memorySizeMb) => TimeSpan.FromMinutes(Tier(memorySizeMb).TtlMinutes);

    MemoryTier Tier(int memorySizeMb) => Array.Find(Tiers, tier => tier.MaxMemoryMb >= memorySizeMb) ?? Tiers[^1];
}

public sealed record MemoryTier(int MaxMemoryMb, float Cap, int TtlMinutes);
