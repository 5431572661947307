/*
 * Stores which popup announcement was viewed and when, in MemoryPack's version-tolerant format.
 */
using MemoryPack;

namespace Game.Inbox;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class ViewedPopupAnnouncementData
{
    [MemoryPackOrder(0)] public string? id;
    [MemoryPackOrder(1)] public int type;
    [MemoryPackOrder(2)] public long dateViewed;
}
