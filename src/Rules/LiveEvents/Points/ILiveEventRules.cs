using Game.Artifacts;

namespace Game.LiveEvents.Points;

/// The rules of a live event: which actions give points, and how that is explained to the player.
public interface ILiveEventRules
{
    IReadOnlyList<RulesHelpSectionData> HelpSections { get; }

    /// True if the live event gives more than 0 points for every possible action.
    bool IsComplete { get; }

    /// Returns these rules if they are of type T. For the event Deck of Fate, returns the first of its inner rules that are of this type. Null if there are
    /// none.
    T? GetInnerRules<T>() where T : class, ILiveEventRules => this as T;
}

/// A row in the explanation of a live event's rules: an action, and the event points that the player gets for it. IconIndex refers to the list of icons for
/// the type of event.
public readonly record struct RuleHelpRowData(int IconIndex, string Label, int Value);

/// A section in the explanation of an event's rules. If it is about a type of artifact, that type's icon replaces the icons of the rows.
public readonly record struct RulesHelpSectionData(string Title, IReadOnlyList<RuleHelpRowData> Columns, ArtifactType? Piece = null);

public abstract class LiveEventRules : ILiveEventRules
{
    readonly List<RulesHelpSectionData> helpSections = [];

    /// The explanation of how players earn points in the live event. Created on first use, in the language set at that time.
    public IReadOnlyList<RulesHelpSectionData> HelpSections
    {
        get
        {
            if (helpSections.Count == 0) helpSections.AddRange(Explain());
            return helpSections;
        }
    }

    public abstract bool IsComplete { get; }

    public virtual T? GetInnerRules<T>() where T : class, ILiveEventRules => this as T;

    protected abstract IEnumerable<RulesHelpSectionData> Explain();

    /// Creates a section in the explanation of an event's rules, unless it has no rows.
    protected static IEnumerable<RulesHelpSectionData> Section(string title, IReadOnlyList<RuleHelpRowData> rows) => rows.Count > 0 ? [new(title, rows)] : [];
}
