/*
 * Stores a change to a feature counter; MemoryPack identifies the fields by their order numbers,
 * so these must stay unchanged.
 */
using Game.Players;
using MemoryPack;

namespace Game.Inbox;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class SupportFeatureCounterAdjustment
{
    [MemoryPackOrder(0)] public FeatureCounterType feature;
    [MemoryPackOrder(1)] public string? id;
    [MemoryPackOrder(2)] public int delta;
    [MemoryPackOrder(3)] public bool shouldReset;
}
