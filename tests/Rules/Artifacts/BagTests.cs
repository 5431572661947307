/*
 * Drives ArtifactPickerViewModel, the list of artifacts with its filters, titles and selection,
 * alone and through ArtifactEquipDialogViewModel. The constructor adds pieces of each set to a
 * grown player, so that filters and titles have something to divide. Tests change the state
 * through the click handlers and then read Rows, DisplayedArtifacts or the dialog's sale list.
 * Rows follow the filters only once the view model has been refreshed or a handler has run.
 */
using Game.Artifacts;
using Game.Artifacts.Dressing;
using Game.Artifacts.Picking;
using Game.Characters;
using Infrastructure.Chance;
using Tests.Players;
using Xunit;
using Filter = Game.Artifacts.Picking.ArtifactPickerViewModel.FilterType;

namespace Tests.Artifacts;

/// The inventory as the player sees it: filtered, sorted and selected from.
public sealed class BagTests : IDisposable
{
    readonly Household home = GrownPlayer.AtHome(30);
    readonly ArtifactPickerViewModel bag;
    readonly IArtifactDataProvider sets;

    public BagTests()
    {
        (sets, bag) = (home.Get<IArtifactDataProvider>(), home.Create<ArtifactPickerViewModel>());
        var artifacts = home.Get<IPlayerArtifactsManager>();
        // A fixed seed gives the same pieces in each run. The override ends with the constructor.
        using var randomScope = GameRandom.ScopedOverride(7);
        // One piece for each type that a set can hold. Ranks spread over 1 to 6 and hammers over 0
        // to 4, so a set with id 8 gets rank 3.
        foreach (var set in sets.AllArtifactSets.Concat(sets.AllAccessorySets))
            foreach (var type in (sets.AllArtifactSets.Contains(set) ? ArtifactSetType.Artifacts : ArtifactSetType.Accessories).GetAllValidValues())
                artifacts.AddArtifactToPlayer(artifacts.CreateNewArtifact(set.Id, type, rank: 1 + set.Id % 6, (int)type % 5), new("Test"));
        bag.IsSegmented = true;
    }

    /// <summary>
    /// The hero with the most gear, so that tests about worn pieces have some to look at.
    /// </summary>
    ICharacter Hero => home.Player.AllCharacters.MaxBy(hero => hero.EquippedArtifacts.Count)!;

    public void Dispose() => home.Dispose();

    /// Each artifact must match one option of each filter, so that none is hidden.
    [Theory]
    [InlineData(ArtifactSetType.Artifacts, Filter.Set, Filter.Rarity, Filter.Rank, Filter.ArtifactType, Filter.PrimaryStat, Filter.Status, Filter.Hammers)]
    [InlineData(ArtifactSetType.Accessories, Filter.Set, Filter.Rarity, Filter.Rank, Filter.ArtifactType, Filter.PrimaryStat, Filter.Status, Filter.Hammers, Filter.SetFaction)]
    public void Every_piece_passes_one_choice_of_each_filter(ArtifactSetType type, params Filter[] filters)
    {
        bag.SetArtifactSetType(type);
        bag.RefreshArtifactsWithFilters();
        var all = Shown();
        Assert.NotEmpty(all);
        Assert.All(filters, filter =>
        {
            // The clicks happen inside the lazy query, so ToList must run them here. Otherwise
            // they would run after the reset below and leave the last option active for the next
            // filter.
            var found = bag.OptionsOf(filter).Where(option => option.Data is not null).SelectMany(option =>
            {
                bag.OnFilterButtonClicked(filter, option.Data);
                Assert.Equal(option.Text, bag.OptionOf(filter).Text);
                return Shown();
            }).ToList();
            // Null is the choice that lifts the filter, so each filter is tried with the others
            // open.
            bag.OnFilterButtonClicked(filter, null);
            // Compared as sorted lists with repeats: a piece that no option shows is missing, and
            // one that two options show appears twice.
            Assert.Equal(all.Order(), found.Order());
        });
    }

    [Fact]
    public void Sets_stand_under_their_titles_the_commonest_first_and_one_list_begins_with_the_best()
    {
        bag.RefreshArtifactsWithFilters();
        var titles = bag.Rows.Where(row => row.IsTitle).Select(row => sets.GetSetData(row.SetId)!).ToList();
        Assert.Distinct(titles);
        // Titles are ordered by rarity, and by name within one rarity.
        Assert.Equal(titles.OrderBy(set => set.Rarity.RarityIndex()).ThenBy(set => set.Name, StringComparer.CurrentCulture), titles);
        Assert.All(bag.Rows.Where(row => !row.IsTitle), row => Assert.All(row.Artifacts, artifact => Assert.Equal(row.SetId, artifact.artifactSetId)));

        bag.HandleExpandCollapseAll(shouldExpand: false);
        Assert.All(bag.Rows, row => Assert.True(row.IsTitle));

        // Everything is still collapsed at this moment, yet the single list must show each
        // displayed piece, because it has no titles to fold under.
        bag.OnSegmentToggleClicked();
        var ranks = bag.Rows.SelectMany(row => row.Artifacts).Select(artifact => artifact.rank).ToList();
        Assert.Equal((bag.DisplayedArtifacts.Count(), true), (ranks.Count, ranks.SequenceEqual(ranks.OrderDescending())));
        // Only the last row may be shorter than CELLS_PER_ROW.
        Assert.All(bag.Rows.SkipLast(1), row => Assert.Equal(ArtifactPickerViewModel.CELLS_PER_ROW, row.Artifacts.Count));
    }

    [Fact]
    public void All_accessories_fold_and_unfold_whatever_was_done_with_artifacts()
    {
        bag.RefreshArtifactsWithFilters();
        // Unfolding the artifacts must not count for the accessories. The first call after the
        // switch has to fold them and the second to unfold them, each guided by
        // AreAllRowsCollapsed.
        bag.HandleExpandCollapseAll(shouldExpand: true);
        bag.SetArtifactSetType(ArtifactSetType.Accessories);
        bag.RefreshArtifactsWithFilters();
        bag.HandleExpandCollapseAll(shouldExpand: bag.AreAllRowsCollapsed);
        Assert.All(bag.Rows, row => Assert.True(row.IsTitle));
        bag.HandleExpandCollapseAll(shouldExpand: bag.AreAllRowsCollapsed);
        Assert.Contains(bag.Rows, row => !row.IsTitle);
    }

    [Fact]
    public void A_hero_is_offered_accessories_of_his_faction_and_nothing_that_he_wears()
    {
        var (hero, operations) = (Hero, home.Get<ArtifactOperations>());
        var dialog = new ArtifactEquipDialogViewModel(hero, ArtifactType.Weapon, bag, home.Get<IPlayerArtifactsManager>(), operations);
        dialog.OnViewStarted();
        Assert.All(bag.DisplayedArtifacts, artifact => Assert.False(artifact.IsEquipped));
        // Now worn pieces appear as well, but only those of other heroes.
        bag.OnEquippedToggleClicked();
        Assert.Contains(bag.DisplayedArtifacts, artifact => artifact.IsEquipped);
        Assert.DoesNotContain(bag.DisplayedArtifacts, artifact => artifact.characterSerialId == hero.SerialId);
        // The next dialog uses the same bag, so the first one is stopped before the second starts.
        dialog.OnViewStopped();

        dialog = new(hero, ArtifactType.Ring, bag, home.Get<IPlayerArtifactsManager>(), operations);
        dialog.OnViewStarted();
        Assert.NotEmpty(bag.DisplayedArtifacts);
        Assert.All(bag.DisplayedArtifacts, artifact => Assert.Equal(hero.Faction, sets.GetSetData(artifact.artifactSetId)!.Faction));
    }

    [Fact]
    public void A_whole_set_is_chosen_for_sale_except_what_is_worn()
    {
        var dialog = new ArtifactEquipDialogViewModel(Hero, ArtifactType.Weapon, bag, home.Get<IPlayerArtifactsManager>(), home.Get<ArtifactOperations>());
        dialog.OnViewStarted();
        dialog.SellStateClicked();
        bag.OnEquippedToggleClicked();
        // The set is taken from a piece that the hero wears, so it surely contains something that
        // cannot be selected for sale.
        var (set, requestedVersion) = (sets.GetSetData(home.Player.data.artifacts[Hero.EquippedArtifacts[0]].artifactSetId)!.Id, 0);
        dialog.OnWornArtifactSelected += _ => requestedVersion++;

        bag.OnSelectAllInSetClicked(set);
        // The set counts as fully selected although a worn piece in it is left out. Other sets
        // remain unselected, hence Partial for the whole.
        Assert.Equal((SelectionState.All, SelectionState.Partial), (bag.GetSelectionState(set), bag.GetGlobalSelectionState()));
        Assert.Equal(bag.SetArtifacts(set).Where(artifact => !artifact.IsEquipped), dialog.ArtifactsToSell);
        // Clicking a worn piece raises the event once instead of adding the piece to the sale.
        bag.OnCellClicked(bag.SetArtifacts(set).First(artifact => artifact.IsEquipped));
        Assert.Equal(1, requestedVersion);

        bag.OnCellClicked(dialog.ArtifactsToSell[0]);
        Assert.Equal(SelectionState.Partial, bag.GetSelectionState(set));
        // From a partial selection this chooses everything that is not worn; from a full one, the
        // same click clears it.
        dialog.SelectAllClicked();
        Assert.Equal(bag.DisplayedArtifacts.Count(artifact => !artifact.IsEquipped), dialog.ArtifactsToSell.Count);
        dialog.SelectAllClicked();
        Assert.Empty(dialog.ArtifactsToSell);
    }

    /// <summary>
    /// Pieces under a folded title have no row and are therefore missing here.
    /// </summary>
    List<int> Shown() => [.. bag.Rows.Where(row => !row.IsTitle).SelectMany(row => row.Artifacts).Select(artifact => artifact.serialId)];
}
