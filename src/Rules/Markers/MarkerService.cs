using Infrastructure.Signals;

namespace Game.Markers;

/// Stores the reasons for badges by the id of the marked object. Badges are updated by MarksUpdatedSignal.
public sealed class MarkerService(IProjectContextSignalBus signalBus)
{
    public Dictionary<string, List<Mark>> IdToMarkers { get; private set; } = [];

    public void Init(Dictionary<string, List<Mark>> idToMarkers) => IdToMarkers = idToMarkers;

    public bool IsMarked(string markedId) => IdToMarkers.ContainsKey(markedId);

    /// Adds a reason for the badge on an object, such as a button. The same reason can be added several times. When a reason with dominantMarker is removed,
    /// all others of the object are removed, too.
    public void Mark(string markedId, string markerId, bool dominantMarker = false)
    {
        if (!IdToMarkers.TryGetValue(markedId, out var marks)) IdToMarkers[markedId] = marks = [];
        marks.Add(new(markerId, dominantMarker));
        NotifyChanged(markedId, marks);
    }

    /// Removes the last mark with this id from an object. Marks are the reasons for its badge. If the mark is dominant, the object's other marks are removed,
    /// too, but MarksUpdatedSignal still contains them.
    public void RemoveMarker(string markedId, string markerId)
    {
        if (!IdToMarkers.TryGetValue(markedId, out var marks) || marks.FindLast(mark => mark.MarkerId == markerId) is not { } found) return;
        marks.Remove(found);
        if (marks.Count == 0 || found.DominantMarker) IdToMarkers.Remove(markedId);
        NotifyChanged(markedId, marks);
    }

    public void RemoveAllMarkers(string markedId)
    {
        if (IdToMarkers.Remove(markedId)) NotifyChanged(markedId, null);
    }

    /// Removes the marks of all objects without firing signals. An object's marks are the reasons why a notification badge is shown on it.
    public void ClearMarkers() => IdToMarkers.Clear();

    void NotifyChanged(string markedId, List<Mark>? marks) => signalBus.TryFire(new MarksUpdatedSignal(markedId, marks is [_, ..], marks));
}
