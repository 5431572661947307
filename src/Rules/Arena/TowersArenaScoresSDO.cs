/*
 * Saves the score changes for a win and a loss; Of and ToStats convert them from and to
 * ScoreStats.
 */
using MemoryPack;

namespace Game.Arena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class TowersArenaScoresSDO
{
    [MemoryPackOrder(0)] public int winDelta;
    [MemoryPackOrder(1)] public int loseDelta;

    public static TowersArenaScoresSDO Of(ScoreStats stats) => new() { winDelta = stats.winScoreDelta, loseDelta = stats.loseScoreDelta };
    public ScoreStats ToStats() => new(winDelta, loseDelta);
}
