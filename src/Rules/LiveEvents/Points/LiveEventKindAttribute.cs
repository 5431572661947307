using System.Reflection;
using Game.Missions;
using Game.QuickGo;

namespace Game.LiveEvents.Points;

/// Assigns rules to a type of live event. Several types can have the same rules.
/// <param name="shortName">Used in the ids of offers, so it must never change.</param>
/// <param name="goOptions">Where the player can earn points. Empty if only one dungeon counts; the player is then sent there.</param>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class LiveEventKindAttribute(MissionType type, string shortName, params GoOptionType[] goOptions) : Attribute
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
    public IReadOnlyList<GoOptionType> GoOptions => goOptions;

    /// The name of this type of live event in analytics. Only needed if it differs from the name of its MissionType.
    public string? ReportName { get; init; }

    /// True if the start of the event is announced by a popup.
    public bool IsAnnounced { get; init; }

    /// True if the event gives coins for revealing cards instead of points.
    public bool IsDeck => Rules.IsSubclassOf(typeof(DeckEventRules));

    internal Type Rules { get; private set; } = typeof(LiveEventRules);

    /// The attribute for a type of live event. Null if this mission type isn't used for live events.
    public static LiveEventKindAttribute? Of(MissionType type) => all.GetValueOrDefault(type);

    LiveEventKindAttribute With(Type rules)
    {
        Rules = rules;
        return this;
    }
}
