using Infrastructure.Enums;
using MemoryPack;

namespace Game.Rewards;

/// What a band of ranks, such as "1-10", wins in an event.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class RewardTier
{
    [MemoryPackOrder(0)] public string? ranks;
    [MemoryPackOrder(1)] public PlayerReward[]? rewards;

    /// Null where the text names no band.
    public (int lowest, int highest)? GetRankRange() =>
        ranks?.Split('-') is [var first, var last] && int.TryParse(first, out var lowest) && int.TryParse(last, out var highest)
            ? (lowest, highest)
            : SwitchCaseUtils.LogErrorAndReturn<(int, int)?>($"Failed to parse rank range '{ranks}'", null);
}
