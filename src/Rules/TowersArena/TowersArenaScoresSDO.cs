/*
 * Pairs the score change for a win with that for a loss. A battle saves one pair for attack and
 * one for defense.
 */
using MemoryPack;

namespace Game.TowersArena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class TowersArenaScoresSDO
{
    [MemoryPackOrder(0)] public int winDelta;
    [MemoryPackOrder(1)] public int loseDelta;
}
