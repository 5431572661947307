using Game.Missions;

namespace Game.Players;

/// Where a reward comes from: the feature, its exact place, and the live events that count it.
public readonly record struct GameSource(string? source, IReadOnlyList<MissionType>? liveEventTypes = null, string? details = null)
{
    public static readonly GameSource NULL;

    public override string? ToString() => source;
}
