using Game.Rewards;
using MemoryPack;

namespace Game.Guilds.GuildShop;

/// The artifact that was generated for one of the shop's artifact slots.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class GuildShopArtifactSelectionData
{
    [MemoryPackOrder(0)] public int SlotIndex;
    [MemoryPackOrder(1)] public string? PersistentId;
    [MemoryPackOrder(2)] public PlayerReward? Reward;

    public void UpdateWithReward(PlayerReward? sourceReward) => Reward = sourceReward?.GetCopy();

    public void EnsurePersistentId()
    {
        if (string.IsNullOrEmpty(PersistentId)) PersistentId = $"{Guid.NewGuid():N}";
    }
}
