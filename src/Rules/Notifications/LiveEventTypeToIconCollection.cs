/*
 * Looks up icon names for side quest types and mission types in a JSON table. Both public lookups
 * go through Find, which logs an error for a type without an entry and falls back to another icon.
 */
using Game.Missions;
using Infrastructure.Content;
using Infrastructure.Logging;

namespace Game.Notifications;

/// The icons for the types of live events and for their points.
[Table("notices/event-icons.json")]
public sealed class LiveEventTypeToIconCollection
{
    public IReadOnlyDictionary<SideQuestType, string> liveEventTypeToIcons { get; init; } = new Dictionary<SideQuestType, string>();
    public IReadOnlyDictionary<MissionType, string> missionTypeToIcons { get; init; } = new Dictionary<MissionType, string>();
    [FileReference("drawings/icons")] public string GuildEventIcon { get; init; } = "";

    public string? GetIconForType(SideQuestType type) => Find(liveEventTypeToIcons, type, "type");
    public string? GetIconForMissionType(MissionType type) => Find(missionTypeToIcons, type, "mission type");

    static string? Find<T>(IReadOnlyDictionary<T, string> icons, T type, string what) where T : struct
    {
        if (icons.TryGetValue(type, out var icon)) return icon;
        VududuzLogger.LogError($"LiveEventTypeToIconCollection: Icon for {what} {type} not found");
        // The first icon of the same dictionary stands in for the missing one; the result is null
        // only if that dictionary is empty.
        return icons.Values.FirstOrDefault();
    }
}
