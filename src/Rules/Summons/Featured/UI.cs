/*
 * Holds two values serialized by MemoryPack, whose version-tolerant format finds members by their
 * order number, so a number already in use must keep its meaning.
 */
using MemoryPack;

namespace Game.Summons.Featured;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class UI
{
    [MemoryPackOrder(0)] public int id;
    [MemoryPackOrder(1)] public bool shouldHideInStructure;
}
