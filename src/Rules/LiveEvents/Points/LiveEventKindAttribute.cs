using System.Reflection;
using Game.Missions;
using Game.QuickGo;

namespace Game.LiveEvents.Points;

/// Stands above the rules of a kind of live event, which is found by them. Several kinds may have the same rules.
/// <param name="shortName">In the names of offers, so it never changes.</param>
/// <param name="ways">The places where its points are earned. None for what one dungeon alone counts: the way leads there.</param>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class LiveEventKindAttribute(MissionType type, string shortName, params GoOptionType[] ways) : Attribute
{
    static readonly Dictionary<MissionType, LiveEventKindAttribute> all =
    (
        from rules in typeof(LiveEventRules).Assembly.GetTypes()
        where rules.IsSubclassOf(typeof(LiveEventRules))
        from kind in rules.GetCustomAttributes<LiveEventKindAttribute>()
        select kind.With(rules)
    ).ToDictionary(kind => kind.Type);

    public MissionType Type => type;
    public string ShortName => shortName;
    public IReadOnlyList<GoOptionType> Ways => ways;

    /// The name in reports, where that isn't the name of the type.
    public string? ReportName { get; init; }

    /// Its beginning is worth a popup.
    public bool IsAnnounced { get; init; }

    /// Points are coins that turn cards.
    public bool IsDeck => Rules.IsSubclassOf(typeof(DeckEventRules));

    internal Type Rules { get; private set; } = typeof(LiveEventRules);

    /// Null for what is no live event.
    public static LiveEventKindAttribute? Of(MissionType type) => all.GetValueOrDefault(type);

    LiveEventKindAttribute With(Type rules)
    {
        Rules = rules;
        return this;
    }
}
