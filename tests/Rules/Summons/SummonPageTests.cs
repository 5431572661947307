/*
 * Checks what a summon shows before anybody pays: the odds dialog, the battle scenery of an inn
 * and the state of its list panel. The odds and panel tests build an Inn from a config, may start
 * an event with Begin, and only then create the view model through Read or PanelOf. That order
 * matters, as the view models are built from the summon as it stands at that moment. Read turns
 * the dialog into one line of text, with the rarities before the bar and the single heroes after
 * it.
 */
using Game.Characters;
using Game.Players;
using Game.Players.Seasons;
using Game.Rewards.Probabilities;
using Game.Spare;
using Game.Summons;
using Game.Summons.Featured;
using Game.Summons.List;
using Game.Summons.Odds;
using Xunit;
using static Game.Characters.ObjectRarity;
using static Game.Summons.List.SummonListItemViewModel.PanelState;

namespace Tests.Summons;

/// Tests for the information that players see before a summon.
public sealed class SummonPageTests
{
    /// The player has two of three legendary heroes. The third one is five times as likely.
    [Fact]
    public void Odds_tell_that_whoever_is_missing_comes_more_often()
    {
        // Three guests stand behind each rarity. The legendary weights are 1, 1 and 5, so 10 %
        // splits into 10/7 = 1.429 twice and 50/7 = 7.143. Nobody rare is known yet, so 90 %
        // splits evenly into 30 each.
        using var inn = new Inn(new() { categoryProbabilityMap = new() { { Rare, 90f }, { Legendary, 10f } } });
        inn.Recruit(Inn.Legend, Inn.Legend + 1);
        Assert.Equal("90 10 | 1.429 1.429 7.143 30 30 30", Read(inn));
    }

    /// The usual odds are shown for comparison.
    [Fact]
    public void Odds_follow_the_event()
    {
        // One guest per rarity makes a hero's chance equal to that of his rarity, so the same
        // numbers appear on both sides of the bar, though in opposite order.
        using var inn = new Inn(new() { categoryProbabilityMap = new() { { Rare, 98f }, { Legendary, 2f } } }, guestsOfEach: 1);
        inn.Begin(new() { eventType = FeaturedSummonType.RarityBoost, categoryProbabilityMap = new() { { Rare, 96f }, { Legendary, 4f } } });
        Assert.Equal("96 (98) 4 (2) | 4 (2) 96 (98)", Read(inn));
    }

    [Fact]
    public void Each_inn_stands_in_a_land_of_its_own()
    {
        // Values 0 to 10 are expected. Two inns with the same scenery would lower the count, and a
        // new inn with the number 11 would no longer throw.
        Assert.Equal(11, Enum.GetValues<TavernType>().Select(inn => inn.GetBattleScenery()).Distinct().Count());
        Assert.Throws<ArgumentOutOfRangeException>(() => ((TavernType)11).GetBattleScenery());
    }

    [Theory]
    [InlineData(null, 0, PredefinedCharactersDisplayMode.Multiple, Regular)]
    [InlineData(FeaturedSummonType.MultiSummonSale, 0, PredefinedCharactersDisplayMode.Multiple, BoostedEvent)]
    [InlineData(FeaturedSummonType.GuaranteedHero, 0, PredefinedCharactersDisplayMode.Single, BoostedEventWithFeaturedHero)]
    [InlineData(null, Inn.Rare, PredefinedCharactersDisplayMode.Single, HighlightedHero)]
    [InlineData(null, Inn.Rare, PredefinedCharactersDisplayMode.Multiple, UIFeaturedCharacter)]
    public void A_panel_praises_its_event_first(FeaturedSummonType? running, int featured, PredefinedCharactersDisplayMode mode, SummonListItemViewModel.PanelState state)
    {
        using var inn = new Inn(new() { categoryProbabilityMap = Inn.Only(Rare, 100f), uiFeaturedCharacterId = featured, predefinedCharactersDisplayMode = mode });
        // Begin is skipped for null. The same event data serves both types, so only the type
        // decides between the two event states.
        if (running is { } type) inn.Begin(new() { eventType = type, saleBonus = 2, featuredHeroData = new() { heroId = Inn.Rare, guaranteeHeroMaxTries = 9, rarities = [Rare] } });
        var panel = PanelOf(inn);
        // Three characters are expected even in Single mode.
        Assert.Equal((state, 3), (panel.State, panel.CharactersToDisplay.Count));      // so their pictures aren't drawn in advance
    }

    static SummonListItemViewModel PanelOf(Inn inn) => new SummonListItemViewModel.Factory(
        inn.Summons, inn.Get<ISeasonManager>(), inn.Get<ICharacterFactory>(), inn.Get<ILocalPlayerProvider>()).Create(inn.Summon);

    static string Read(Inn inn)
    {
        var odds = new SummonStatsDialogViewModel(inn.Summon, inn.Summons);
        return $"{Line(odds.ItemViewModels)} | {Line(odds.DetailedItemViewModels)}";

        // The usual chance follows in brackets only if the event changes it. Chances are
        // fractions, hence the factor 100, and the invariant culture keeps the decimal point on
        // any machine.
        static string Line(IEnumerable<ChanceStatsCellViewModel> rows) => string.Join(' ', rows.Select(row =>
            FormattableString.Invariant($"{row.Chance * 100:0.###}") + (row.Change == 0 ? "" : FormattableString.Invariant($" ({row.OriginalChance * 100:0.###})"))));
    }
}
