using Game.Missions;
using Game.QuickGo;

namespace Game.LiveEvents.Points;

/// Base class of rules for the event Deck of Fate, in which the player earns coins to turn cards. He gets them for summons and for a second type of action,
/// such as upgrading heroes, each with its own rules.
public abstract class DeckEventRules : LiveEventRules
{
    public SummonHeroesEvenRules? summonRules
    {
        get;
        init
        {
            field = value;
            if (value != null) (value.HelpSectionOffset, value.IsDeck) = (OtherIcons, true);
        }
    }

    public override bool IsComplete => summonRules?.IsComplete == true && Other?.IsComplete == true;

    /// The number of icons for the event's actions other than summoning. They precede the icons for summons in the event's list of icons.
    protected abstract int OtherIcons { get; }
    protected abstract LiveEventRules? Other { get; }

    public override T? GetInnerRules<T>() where T : class => Other as T ?? summonRules as T;

    protected override IEnumerable<RulesHelpSectionData> Explain() => [.. Other?.HelpSections ?? [], .. summonRules?.HelpSections ?? []];
}

[LiveEventKind(MissionType.ArtifactsAndSummonDeck, "legendary_king's_cards",
    GoOptionType.RaidArtifactDungeons, GoOptionType.RaidAccessoryDungeons, GoOptionType.SummonHeroes, GoOptionType.SummonDragons)]
public sealed class ArtifactsAndSummonDeckEventRules : DeckEventRules
{
    public ArtifactsEventOrTournamentRules? artifactRules
    {
        get;
        init
        {
            field = value;
            value?.IsDeck = true;
        }
    }

    protected override int OtherIcons => 2;
    protected override LiveEventRules? Other => artifactRules;
}

[LiveEventKind(MissionType.TrainAndSummonDeck, "train_and_summon_deck", GoOptionType.LevelUpAltar, GoOptionType.SummonHeroes, GoOptionType.SummonDragons)]
public sealed class TrainAndSummonDeckEventRules : DeckEventRules
{
    public UpgradeHeroesTournamentRules? upgradeHeroRules { get; init; }

    protected override int OtherIcons => 5;
    protected override LiveEventRules? Other => upgradeHeroRules;
}
