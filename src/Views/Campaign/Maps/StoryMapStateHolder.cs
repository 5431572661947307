using Infrastructure.Signals;

namespace Game.Campaign.Maps;

public interface IStoryMapStateHolder
{
    MapDisplayType CurrentDisplayType { get; }
}

/// Tells whether the campaign shows the map of all lands or that of an episode. Changes as soon as the new map is being faded in.
public sealed class StoryMapStateHolder(ISceneContextSignalBus signals) : SignalListenerBase, IStoryMapStateHolder
{
    public MapDisplayType CurrentDisplayType { get; private set; }

    public override void Initialize()
    {
        listening.To<MapStartTransitionSignal>(signals, signal => Leave(signal.outgoingDisplayType));
        listening.To<MapInstantTransitionSignal>(signals, signal => Leave(signal.outgoingDisplayType));
    }

    void Leave(MapDisplayType outgoing) => CurrentDisplayType = outgoing == MapDisplayType.StoryMap ? MapDisplayType.EpisodeMap : MapDisplayType.StoryMap;
}
