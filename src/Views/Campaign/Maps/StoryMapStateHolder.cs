using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Campaign.Maps;

public interface IStoryMapStateHolder
{
    MapDisplayType CurrentDisplayType { get; }
}

/// Which of the two maps is seen, or is coming.
public sealed class StoryMapStateHolder(ISceneContextSignalBus signals) : IStoryMapStateHolder, IInitializable, IDisposable
{
    readonly Listening listening = new();

    public MapDisplayType CurrentDisplayType { get; private set; }

    public void Initialize()
    {
        listening.To<MapStartTransitionSignal>(signals, signal => Leave(signal.outgoingDisplayType));
        listening.To<MapInstantTransitionSignal>(signals, signal => Leave(signal.outgoingDisplayType));
    }

    public void Dispose() => listening.Dispose();

    void Leave(MapDisplayType outgoing) => CurrentDisplayType = outgoing == MapDisplayType.StoryMap ? MapDisplayType.EpisodeMap : MapDisplayType.StoryMap;
}
