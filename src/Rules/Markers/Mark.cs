using MemoryPack;

namespace Game.Markers;

/// A reason for an object's badge. If a dominant reason is removed, all other reasons of the object are removed, too.
[MemoryPackable(GenerateType.VersionTolerant)]
public sealed partial class Mark(string markerId, bool dominantMarker)
{
    [MemoryPackOrder(0)] public string MarkerId { get; } = markerId;
    [MemoryPackOrder(1)] public bool DominantMarker { get; } = dominantMarker;
}

/// Fired when the marks of the object with this id have changed, which are the reasons for its badge. Marks is null if all were removed at once, and empty
/// after the last one.
public readonly record struct MarksUpdatedSignal(string MarkedId, bool HasMarks, IReadOnlyList<Mark>? Marks);
