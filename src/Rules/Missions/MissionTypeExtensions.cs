using Game.LiveEvents.Points;
using Infrastructure.Enums;

namespace Game.Missions;

public static class MissionTypeExtensions
{
    /// Stands in the names of offers, so it never changes.
    public static string ToLiveEventShortUniqueName(this MissionType type) => LiveEventKindAttribute.Of(type)?.ShortName
        ?? SwitchCaseUtils.UnhandledEnumValue(type, Enum.GetName(type)?.Replace(' ', '-').ToLowerInvariant() ?? "unknown_mission_type");
}
