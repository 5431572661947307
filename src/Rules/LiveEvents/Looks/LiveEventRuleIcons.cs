using Game.LiveEvents.Online;
using Game.Missions;
using Game.Notifications;
using Infrastructure.Clocks;
using Infrastructure.Content;

namespace Game.LiveEvents.Looks;

/// The icons shown next to the rules of each type of event. Rules refer to them by index.
[Table("live-events/rule-icons.json")]
public sealed class LiveEventRuleIcons
{
    public sealed record Kind(IReadOnlyList<MissionType> missionTypes, IReadOnlyList<string> icons);

    public IReadOnlyList<Kind> kinds { get; init; } = [];

    /// The icon with this index for a type of event. Null if the index is -1.
    public string? Find(MissionType type, int index) =>
        index < 0 ? null : kinds.FirstOrDefault(kind => kind.missionTypes.Contains(type))?.icons.TryGetAtIndex(index,
            $"No icon {index} for the rules of {type}");
}

/// Checks that each type of event has all icons that it needs.
sealed class LiveEventIconsValidator(LiveEventRuleIcons icons, SpriteForQuestIdDataAsset pictures, LiveEventTypeToIconCollection eventIcons,
    LiveEventScheduleConfig config)
    : IContentValidator
{
    public IEnumerable<string> Mistakes() =>
    [
        .. from kind in config.Kinds.Keys
           where !pictures.spriteForQuestIds.Any(picture => picture.questId == kind)
           select $"missions/icons.json: {kind} has no icon",
        .. from kind in config.Kinds
           where kind.Value.Type == SideQuestType.Tournament && !eventIcons.missionTypeToIcons.ContainsKey(kind.Key)
           select $"notices/event-icons.json: {kind.Key} has no icon",
        .. RulesWithoutIcon(),
    ];

    IEnumerable<string> RulesWithoutIcon() =>
        from kind in config.Kinds
        from stage in Enumerable.Range(0, config.Levels.Count)
        let liveEvent = new LiveEvent(new() { id = $"{kind.Key}", missionType = kind.Key, pointRules = kind.Value.RulesAt(stage) }, new(), GameClock.Current)
        let known = icons.kinds.FirstOrDefault(one => one.missionTypes.Contains(kind.Key))?.icons.Count ?? 0
        where liveEvent.GetRules()?.HelpSections.SelectMany(section => section.Columns).Any(rule => rule.IconIndex >= known) == true
        select $"live-events/rule-icons.json: {kind.Key} has rules without an icon at level {config.Levels[stage]}";
}
