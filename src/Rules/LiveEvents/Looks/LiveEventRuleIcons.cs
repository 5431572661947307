using Game.LiveEvents.Online;
using Game.Missions;
using Infrastructure.Clocks;
using Infrastructure.Content;

namespace Game.LiveEvents.Looks;

/// The icons beside the rules of each kind of event. The rules know them by their places.
[Table("live-events/rule-icons.json")]
public sealed class LiveEventRuleIcons
{
    public sealed record Kind(IReadOnlyList<MissionType> missionTypes, IReadOnlyList<string> icons);

    public IReadOnlyList<Kind> kinds { get; init; } = [];

    /// None for a rule at -1.
    public string? Find(MissionType type, int index) =>
        index < 0 ? null : kinds.FirstOrDefault(kind => kind.missionTypes.Contains(type))?.icons.TryGetAtIndex(index, $"No icon {index} for the rules of {type}");
}

sealed class LiveEventRuleIconsCheck(LiveEventRuleIcons icons, EventPlan plan) : IContentCheck
{
    public IEnumerable<string> Mistakes() =>
        from kind in plan.Kinds
        from stage in Enumerable.Range(0, plan.Levels.Count)
        let liveEvent = new LiveEvent(new() { id = $"{kind.Key}", missionType = kind.Key, pointRules = kind.Value.RulesAt(stage) }, new(), GameClock.Current)
        let known = icons.kinds.FirstOrDefault(one => one.missionTypes.Contains(kind.Key))?.icons.Count ?? 0
        where kind.Key.ToLiveEventRules(liveEvent)?.HelpSections.SelectMany(section => section.Columns).Any(rule => rule.IconIndex >= known) == true
        select $"live-events/rule-icons.json: {kind.Key} has rules without an icon at level {plan.Levels[stage]}";
}
