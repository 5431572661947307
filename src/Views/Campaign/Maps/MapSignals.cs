/*
 * Defines the messages by which the campaign's maps replace each other. After
 * MapStartTransitionSignal, MapTransitionController fades out the old map's parts and fires
 * MapFinishedTransitionOutSignal, which lets the other map's parts appear.
 * MapInstantTransitionSignal skips the fading.
 */
using Game.Campaign.Episodes;

namespace Game.Campaign.Maps;

public enum MapDisplayType { StoryMap, EpisodeMap }

// The following signals are only fired within the campaign's scene.
public readonly record struct EpisodeLoadedSignal(int episodeNumber, SagaDifficulty difficulty);

public readonly record struct MapStartTransitionSignal(MapDisplayType outgoingDisplayType);

public readonly record struct MapFinishedTransitionOutSignal(MapDisplayType outgoingDisplayType);

/// <summary>
/// Names the map that appears, whereas the other transition signals name the one that is left.
/// </summary>
public readonly record struct MapEndTransitionSignal(MapDisplayType incomingDisplayType);

public readonly record struct MapInstantTransitionSignal(MapDisplayType outgoingDisplayType);

public readonly record struct StageOpenRequestedSignal(StageDescriptor Stage);
