/*
 * Carries a purchase's id and outcome; MemoryPack matches saved fields by their order numbers.
 */
using MemoryPack;

namespace Game.Guilds.GuildShop;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class GuildShopMessageData
{
    [MemoryPackOrder(0)] public bool isSuccess;
    [MemoryPackOrder(1)] public string? purchaseId;
    [MemoryPackOrder(2)] public GuildMemberRewardType rewardType;
}
