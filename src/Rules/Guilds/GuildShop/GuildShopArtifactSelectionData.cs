using Game.Rewards;
using MemoryPack;

namespace Game.Guilds.GuildShop;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class GuildShopArtifactSelectionData
{
    [MemoryPackOrder(0)] public int SlotIndex;
    [MemoryPackOrder(1)] public string? PersistentId;
    [MemoryPackOrder(2)] public PlayerReward? Reward;
}
