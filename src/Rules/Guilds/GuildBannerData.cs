/*
 * Stores a guild's banner: shape and symbol by number, colour as RRGGBBAA.
 */
using MemoryPack;

namespace Game.Guilds;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class GuildBannerData
{
    [MemoryPackOrder(0)] public int shape;
    [MemoryPackOrder(1)] public string? color;
    [MemoryPackOrder(2)] public int symbol;
}
