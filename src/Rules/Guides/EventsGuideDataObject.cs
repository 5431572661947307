using Game.Missions;
using Infrastructure.Content;

namespace Game.Guides;

/// Guides that explain how to earn points in live events, by type of mission.
[Table("guides/events.json")]
public sealed class EventsGuideDataObject
{
    public sealed record SpecificEventGuide(MissionType MissionType, GuideDataObject GuideData);

    public IReadOnlyList<SpecificEventGuide> SpecificEventGuides { get; init; } = [];

    public GuideDataObject? GetGuideData(MissionType missionType) => SpecificEventGuides.FirstOrDefault(guide => guide.MissionType == missionType)?.GuideData;
}
