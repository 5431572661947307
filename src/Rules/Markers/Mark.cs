using MemoryPack;

namespace Game.Markers;

/// A reason for a badge. If a dominant one is removed, all others are removed, too.
[MemoryPackable(GenerateType.VersionTolerant)]
public sealed partial class Mark(string markerId, bool dominantMarker)
{
    [MemoryPackOrder(0)] public string MarkerId { get; } = markerId;
    [MemoryPackOrder(1)] public bool DominantMarker { get; } = dominantMarker;
}

/// Fired when the marks of an id have changed. Marks is null if there are none.
public readonly record struct MarksUpdatedSignal(string MarkedId, bool HasMarks, IReadOnlyList<Mark>? Marks);
