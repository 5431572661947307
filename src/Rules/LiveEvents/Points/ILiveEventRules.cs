using Game.Artifacts;

namespace Game.LiveEvents.Points;

/// What a live event gives points for, and how it explains that.
public interface ILiveEventRules
{
    IReadOnlyList<RulesHelpSectionData> HelpSections { get; }

    /// True when no deed lacks its points or is worth 0.
    bool IsComplete { get; }

    /// The rules of that class: these themselves, or those that a deck holds. Null where it has none.
    T? GetInnerRules<T>() where T : class, ILiveEventRules => this as T;
}

/// IconIndex is a place in the list of icons that the kind of event has.
public readonly record struct RuleHelpRowData(int IconIndex, string Label, int Value);

/// The picture of a piece of gear that the section is about stands in place of the rows' own.
public readonly record struct RulesHelpSectionData(string Title, IReadOnlyList<RuleHelpRowData> Columns, ArtifactType? Piece = null);

public abstract class LiveEventRules : ILiveEventRules
{
    readonly List<RulesHelpSectionData> helpSections = [];

    /// In the language of the first look.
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

    /// A section without rows is left out.
    protected static IEnumerable<RulesHelpSectionData> Section(string title, IReadOnlyList<RuleHelpRowData> rows) => rows.Count > 0 ? [new(title, rows)] : [];
}
