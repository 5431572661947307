using MemoryPack;

namespace Game.Players;

/// An entry in the hero book: a character that the player has met.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class KnownHeroData
{
    [MemoryPackOrder(0)] public int id;
    [MemoryPackOrder(1)] public int level;
    [MemoryPackOrder(2)] public bool isOwned;
    [MemoryPackOrder(3)] public bool wasRevealed;
    [MemoryPackOrder(4)] public int defeatedCount;
    [MemoryPackOrder(5)] public int rescuedCount;
}
