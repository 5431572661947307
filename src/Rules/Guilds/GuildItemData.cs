using Game.GuildBosses;
using Game.Wording;
using MemoryPack;

namespace Game.Guilds;

/// The public data of a guild, as sent by the server.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class GuildItemData
{
    [MemoryPackOrder(0)] public string? guildId;
    [MemoryPackOrder(1)] public string? displayName;
    [MemoryPackOrder(2)] public string? description;
    [MemoryPackOrder(3)] public GuildJoinType joinType;
    /// The power that new members need. Below 1 if everybody can join.
    [MemoryPackOrder(4)] public int requiredPower;
    [MemoryPackOrder(5)] public int totalPower;
    [MemoryPackOrder(6)] public int memberCount;
    [MemoryPackOrder(7)] public GuildBannerData? banner;
    [MemoryPackOrder(8)] public AutoKickOutLimit totalDaysToAutoKick;
    [MemoryPackOrder(9)] public GuildBossDifficulty difficulty;
    [MemoryPackOrder(10)] public string? tag;
    [MemoryPackOrder(11)] public long lastLeaderActivityTimestamp;
    [MemoryPackOrder(12)] public string? regionId;

    [MemoryPackIgnore] public string RegionId => string.IsNullOrEmpty(regionId) ? GameConsts.Guilds.DEFAULT_GUILD_REGION_ID : regionId;

    public void SetRegionId(string? value) => regionId = value;

    /// A shallow copy of the guild's data, which shares the banner.
    public GuildItemData GetCopy() => (GuildItemData)MemberwiseClone();

    /// A copy of the guild's data with its own banner, so that it can be changed.
    public GuildItemData GetDraft()
    {
        var draft = GetCopy();
        draft.banner = new() { shape = banner?.shape ?? 0, color = banner?.color, symbol = banner?.symbol ?? 0 };
        return draft;
    }

    public void Copy(GuildItemData other)
    {
        (guildId, displayName, description, tag, regionId) = (other.guildId, other.displayName, other.description, other.tag, other.regionId);
        (joinType, requiredPower, totalPower, memberCount) = (other.joinType, other.requiredPower, other.totalPower, other.memberCount);
        (banner, totalDaysToAutoKick, difficulty) = (other.banner, other.totalDaysToAutoKick, other.difficulty);
        lastLeaderActivityTimestamp = other.lastLeaderActivityTimestamp;
    }
}
