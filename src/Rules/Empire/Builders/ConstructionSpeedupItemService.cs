using Game.Analytics;
using Game.Empire.Catalogue;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Saves;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Empire.Builders;

/// A stack of construction speed-ups with the same duration.
public readonly record struct SpeedupItemStack(int ItemId, int Amount)
{
    public long Seconds => (long)Amount * ConstructionSpeedupItemService.ConstructionSpeedupSeconds(ItemId);

    public PlayerReward ToReward() => new(RewardType.item, Amount, ItemId, PurchaseableItemTypes.ConstructionSpeedup);
}

/// Shortens constructions with the player's speed-up items, and selects suitable items for this.
public sealed class ConstructionSpeedupItemService(ILocalPlayerProvider players, IEmpireConfigProvider config, ISaveGameService saves,
    IAnalyticsManager analytics)
{
    const int MINUTE = 60;

    /// The player's items that shorten the construction of buildings, those for the shortest time first.
    public IReadOnlyList<SpeedupItemStack> Owned
        => [.. ALL_CONSTRUCTION_SPEEDUP_ITEMS.Select(id => new SpeedupItemStack(id, Count(id))).Where(items => items.Amount > 0)];
    public bool HasAnyConstructionSpeedupItems => Owned.Count > 0;

    public static int ConstructionSpeedupSeconds(int itemId) => itemId switch
    {
        ITEM_ID_CONSTRUCTION_SPEEDUP_1_MIN => MINUTE,
        ITEM_ID_CONSTRUCTION_SPEEDUP_5_MIN => 5 * MINUTE,
        ITEM_ID_CONSTRUCTION_SPEEDUP_1_HOUR => 60 * MINUTE,
        ITEM_ID_CONSTRUCTION_SPEEDUP_3_HOURS => 180 * MINUTE,
        ITEM_ID_CONSTRUCTION_SPEEDUP_1_DAY => 1440 * MINUTE,
        _ => 0,
    };

    /// How many speed-ups of this kind the player can use on the construction without wasting any. At least one, even if it is longer than the remaining
    /// time.
    public int MaxUsable(IStructureManager structure, int itemId)
    {
        var (left, seconds) = (Left(structure), ConstructionSpeedupSeconds(itemId));
        return left > 0 && seconds > 0 ? (int)Math.Min(Count(itemId), Math.Max(1, left / seconds)) : 0;
    }

    /// The longest speed-up that doesn't exceed the construction's remaining time, otherwise the player's shortest one.
    public SpeedupItemStack BestChoice(IStructureManager structure)
    {
        var (owned, left) = (Owned, Left(structure));
        if (owned.Count == 0 || left == 0) return default;
        var id = owned.LastOrDefault(items => ConstructionSpeedupSeconds(items.ItemId) <= left, owned[0]).ItemId;
        return new(id, MaxUsable(structure, id));
    }

    public bool IsOverspending(IStructureManager structure, SpeedupItemStack choice) =>
        Left(structure) is > 0 and var left && choice.Seconds - left >= MINUTE && choice.Seconds / (float)left > config.SpeedupOverspendThresholdRatio;

    /// Selects speed-ups that finish the construction: the longest ones that fit into the remaining time first, and a short one for what is left.
    public IReadOnlyList<SpeedupItemStack> PlanQuickUse(IStructureManager structure)
    {
        var (owned, left, chosen) = (Owned, Left(structure), new Dictionary<int, int>());
        foreach (var (id, amount) in owned.Reverse())
        {
            var units = (int)Math.Min(amount, left / ConstructionSpeedupSeconds(id));
            if (units > 0) chosen[id] = units;
            left -= (long)units * ConstructionSpeedupSeconds(id);
        }
        if (left > 0 && owned.FirstOrDefault(items => items.Amount > chosen.GetValueOrDefault(items.ItemId)) is { Amount: > 0 } nextStack)
            chosen[nextStack.ItemId] = chosen.GetValueOrDefault(nextStack.ItemId) + 1;
        return [.. chosen.Select(items => new SpeedupItemStack(items.Key, items.Value))];
    }

    /// Uses the selected speed-ups for the building's construction. Whole minutes that weren't needed are returned as speed-ups of one minute. False if
    /// nothing is being built or the player has too few speed-ups.
    public bool Use(IStructureManager structure, SpeedupItemStack choice)
        => Spend(structure, [choice], refundMinutes: (int)Math.Max(0, (choice.Seconds - Left(structure)) / MINUTE));

    public bool QuickUse(IStructureManager structure) => Spend(structure, PlanQuickUse(structure), refundMinutes: 0);

    static long Left(IStructureManager structure) => structure.IsUnderConstruction ? structure.SecondsUntilNextLevel : 0;
    int Count(int itemId) => players.LocalPlayer?.itemAmount(PurchaseableItemTypes.ConstructionSpeedup, itemId) ?? 0;

    bool Spend(IStructureManager structure, IReadOnlyList<SpeedupItemStack> choices, int refundMinutes)
    {
        var (left, seconds) = (Left(structure), choices.Sum(choice => choice.Seconds));
        if (left == 0 || seconds <= 0 || choices.Any(choice => choice.Amount > Count(choice.ItemId))) return false;
        var player = players.LocalPlayer!;
        using var transaction = saves.BeginTransaction(forceCloudSave: true);
        analytics.ReportSpeedUpUsed(structure.StructureType, structure.NextLevel, seconds, timeRemaining: Math.Max(0, left - seconds));
        foreach (var (id, amount) in choices) player.SubtractItemFromInventory(PurchaseableItemTypes.ConstructionSpeedup, id, amount);
        if (refundMinutes > 0) player.AddItemToInventory(PurchaseableItemTypes.ConstructionSpeedup, ITEM_ID_CONSTRUCTION_SPEEDUP_1_MIN, refundMinutes);
        structure.ApplySpeedup(seconds);
        return true;
    }
}
