using Game.LiveEvents.Points;
using Infrastructure.Enums;

namespace Game.Missions;

public static class MissionTypeExtensions
{
    /// A short name for a type of live event. It is used in the ids of offers, so it must never change.
    public static string ToLiveEventShortUniqueName(this MissionType type) => LiveEventKindAttribute.Of(type)?.ShortName
        ?? SwitchCaseUtils.UnhandledEnumValue(type, Enum.GetName(type)?.Replace(' ', '-').ToLowerInvariant() ?? "unknown_mission_type");
}
