namespace Game.Screens.Cache;

public sealed class ScreenWeightDatabase : IScreenWeightDatabase
{
    /// The estimated memory usage of screens that need less than usual, by scene name. All others count as 1. Chosen so that a computer with much memory can
    /// keep all screens loaded that are preloaded for the kingdom.
    public IReadOnlyDictionary<string, float> Weights { get; init; } = new Dictionary<string, float>
    {
        ["InfoTooltipScene"] = .25f,
        ["EmpireStructureInfoDialogMainScene"] = .25f,
        ["DailyCalendarScene"] = .5f,
        ["NewsAnnouncementScene"] = .5f,
        ["PlayModesScene"] = .5f,
        ["ShopScene"] = .5f,
    };

    /// How many closed screens stay loaded and for how long, in ascending order of the device's memory. Each entry contains the highest memory in MB for
    /// which it is used, the maximum total weight of the screens, and the time in minutes. For even more memory, the last entry is used.
    public MemoryTier[] Tiers { get; init; } = [new(3071, 2, 0), new(4095, 6, 15), new(6143, 8, 20), new(int.MaxValue, 10, 30)];

    public float GetWeight(string sceneName) => Weights.GetValueOrDefault(sceneName, 1);
    public float GetCapForMemorySize(int memorySizeMb) => Tier(memorySizeMb).Cap;
    public TimeSpan GetTtlForMemorySize(int memorySizeMb) => TimeSpan.FromMinutes(Tier(memorySizeMb).TtlMinutes);

    MemoryTier Tier(int memorySizeMb) => Array.Find(Tiers, tier => tier.MaxMemoryMb >= memorySizeMb) ?? Tiers[^1];
}

public sealed record MemoryTier(int MaxMemoryMb, float Cap, int TtlMinutes);
