namespace Game.LiveEvents.Points;

/// A deck counts two kinds of deeds, each by its own rules.
public abstract class DeckEventRules : LiveEventRules
{
    public SummonHeroesEvenRules? summonRules { get; init; }

    /// So many icons belong to the other kind.
    protected abstract int OtherIcons { get; }
    protected abstract LiveEventRules? Other { get; }

    public override T? GetInnerRules<T>() where T : class => Other as T ?? summonRules as T;

    protected override IEnumerable<RulesHelpSectionData> Explain()
    {
        if (summonRules != null) (summonRules.HelpSectionOffset, summonRules.IsDeck) = (OtherIcons, true);
        return [.. Other?.HelpSections ?? [], .. summonRules?.HelpSections ?? []];
    }
}

public sealed class ArtifactsAndSummonDeckEventRules : DeckEventRules
{
    public ArtifactsEventOrTournamentRules? artifactRules { get; init; }

    protected override int OtherIcons => 2;
    protected override LiveEventRules? Other => artifactRules;

    protected override IEnumerable<RulesHelpSectionData> Explain()
    {
        artifactRules?.IsDeck = true;
        return base.Explain();
    }
}

public sealed class TrainAndSummonDeckEventRules : DeckEventRules
{
    public UpgradeHeroesTournamentRules? upgradeHeroRules { get; init; }

    protected override int OtherIcons => 5;
    protected override LiveEventRules? Other => upgradeHeroRules;
}
