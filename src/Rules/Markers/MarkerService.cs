using Infrastructure.Signals;

namespace Game.Markers;

/// Why things of the game are flagged, by their ids; badges follow its signal.
public sealed class MarkerService(IProjectContextSignalBus signalBus)
{
    public Dictionary<string, List<Mark>> IdToMarkers { get; private set; } = [];

    public void Init(Dictionary<string, List<Mark>> idToMarkers) => IdToMarkers = idToMarkers;

    public bool IsMarked(string markedId) => IdToMarkers.ContainsKey(markedId);

    /// The same reason may count several times.
    public void Mark(string markedId, string markerId, bool dominantMarker = false)
    {
        if (!IdToMarkers.TryGetValue(markedId, out var marks)) IdToMarkers[markedId] = marks = [];
        marks.Add(new(markerId, dominantMarker));
        Tell(markedId, marks);
    }

    /// Removes the last mark with that name. A dominant one takes all others along, but the signal still names them.
    public void RemoveMarker(string markedId, string markerId)
    {
        if (!IdToMarkers.TryGetValue(markedId, out var marks) || marks.FindLast(mark => mark.MarkerId == markerId) is not { } found) return;
        marks.Remove(found);
        if (marks.Count == 0 || found.DominantMarker) IdToMarkers.Remove(markedId);
        Tell(markedId, marks);
    }

    public void RemoveAllMarkers(string markedId)
    {
        if (IdToMarkers.Remove(markedId)) Tell(markedId, null);
    }

    /// Without telling anybody.
    public void ClearMarkers() => IdToMarkers.Clear();

    void Tell(string markedId, List<Mark>? marks) => signalBus.TryFire(new MarksUpdatedSignal(markedId, marks is [_, ..], marks));
}
