using MemoryPack;

namespace Game.Markers;

/// One reason why something is flagged. When a dominant one goes, all others go with it.
[MemoryPackable(GenerateType.VersionTolerant)]
public sealed partial class Mark(string markerId, bool dominantMarker)
{
    [MemoryPackOrder(0)] public string MarkerId { get; } = markerId;
    [MemoryPackOrder(1)] public bool DominantMarker { get; } = dominantMarker;
}

/// Without marks there is no list.
public readonly record struct MarksUpdatedSignal(string MarkedId, bool HasMarks, IReadOnlyList<Mark>? Marks);
