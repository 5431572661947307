/*
 * Keeps one event's progress in MemoryPack's version-tolerant format, which matches fields by
 * their order numbers, so a number in use must not be given to another field.
 */
using MemoryPack;

namespace Game.Fusion;

/// The player's progress in an event in which several characters are fused into a new one.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class FusionEventInstance
{
    [MemoryPackOrder(0)] public int eventId;
    [MemoryPackOrder(1)] public int timesCompleted;
    [MemoryPackOrder(2)] public bool wasVisited;
    [MemoryPackOrder(3)] public bool isTimed;
    [MemoryPackOrder(4)] public long endTime;
    [MemoryPackOrder(5)] public int timesSubFusionsCompleted;

    [MemoryPackConstructor]
    public FusionEventInstance() { }

    public FusionEventInstance(int eventId, long? endTime)
    {
        this.eventId = eventId;
        EndTime = endTime;
    }

    /// <summary>
    /// Not serialized itself, but a view of isTimed and endTime, which are. Setting null stores
    /// false and 0; setting 0 stores true and 0, so an end of 0 still differs from none.
    /// </summary>
    [MemoryPackIgnore]
    public long? EndTime
    {
        get => isTimed ? endTime : null;
        set => (isTimed, endTime) = (value != null, value ?? 0);
    }
}
