/*
 * Stores uncollected gifts under one reward type; Rewards replaces a null list on first access, so
 * callers can add directly.
 */
using Game.Rewards;
using MemoryPack;

namespace Game.Guilds.GuildShop;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class UncollectedGuildShopMemberRewardsData
{
    [MemoryPackOrder(0)] public List<PlayerReward>? rewards;
    [MemoryPackOrder(1)] public GuildMemberRewardType type;

    [MemoryPackIgnore] public List<PlayerReward> Rewards => rewards ??= [];
}
