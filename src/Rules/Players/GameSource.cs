using Game.Missions;

namespace Game.Players;

/// The source of a reward: the feature, the live events that count it, and details for analytics.
public readonly record struct GameSource(string? source, IReadOnlyList<MissionType>? liveEventTypes = null, string? details = null)
{
    public static readonly GameSource NULL;

    public override string? ToString() => source;
}
