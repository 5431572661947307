/*
 * Keeps unreported guild tasks and the chest's progress in the save, where existing order numbers
 * must stay unchanged.
 */
using MemoryPack;

namespace Game.Guilds.Activities;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class GuildActivitiesData
{
    [MemoryPackOrder(0)] public GuildActivitiesUpdateData? updateData;
    [MemoryPackOrder(1)] public long currentChestTimestamp;
    [MemoryPackOrder(2)] public int pointsTowardsCurrentChest;
    [MemoryPackOrder(3)] public bool didContributeToCurrentChest;
    [MemoryPackOrder(4)] public bool hasChestToCollect;
    [MemoryPackOrder(5)] public int pointsRequiredForChest;

    /// <summary>
    /// Replaces a null updateData on first access and keeps the new object.
    /// </summary>
    [MemoryPackIgnore] public GuildActivitiesUpdateData UpdateData => updateData ??= new();
}
