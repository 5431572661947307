/*
 * Holds the guild shop's saved choices and counters for a player's day. The MemoryPackOrder
 * numbers identify the fields in saved data, so they must stay with their fields.
 */
using MemoryPack;

namespace Game.Guilds.GuildShop;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class GuildShopDailyData
{
    [MemoryPackOrder(0)] public long cachedRefreshTimestamp;
    [MemoryPackOrder(1)] public List<GuildShopArtifactSelectionData> artifactSelections { get => field ??= []; set; }
    /// <summary>
    /// -1 means that no food has been chosen yet.
    /// </summary>
    [MemoryPackOrder(2)] public int selectedDragonFoodIndex = -1;
    [MemoryPackOrder(3)] public int diamondsOfferPurchasesCount;
    [MemoryPackOrder(4)] public int shopRefreshedCount;

    public GuildShopArtifactSelectionData? GetSelection(int slotIndex) => artifactSelections.Find(selection => selection?.SlotIndex == slotIndex);

    /// <summary>
    /// Adds a selection just when the slot has none, so repeated calls for a slot return the same
    /// object.
    /// </summary>
    public GuildShopArtifactSelectionData GetOrCreateSelection(int slotIndex)
    {
        if (GetSelection(slotIndex) is { } known) return known;
        artifactSelections.Add(new() { SlotIndex = slotIndex });
        return artifactSelections[^1];
    }

    /// Removes the items that were selected for today's guild shop, but keeps the numbers of purchases and of refreshes.
    public void ClearSelections()
    {
        artifactSelections.Clear();
        selectedDragonFoodIndex = -1;
    }
}
