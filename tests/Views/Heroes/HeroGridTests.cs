/*
 * Checks which heroes a hero grid shows and in what order. Two tests call the sorter directly with
 * sample heroes and compare the list it fills. The others open the grid over the kingdom of a
 * started game through Show, which feeds it from the nested Provider, and then read its cells. A
 * grid takes a new provider by InitWithDataProvider followed by Ready, and the tests repeat that
 * pair on the same grid to see that nothing of the former provider remains.
 */
using Engine;
using Engine.Building;
using Game.Characters;
using Game.Heroes.Lists;
using Game.Stages;
using Xunit;
using static Game.Heroes.Lists.IAllHeroesDataProvider;

namespace Tests.Heroes;

public sealed class HeroGridTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so no case sees the heroes that another has
    /// added.
    /// </summary>
    readonly StartedGame started = new();

    public void Dispose() => started.Dispose();

    /// Six heroes, named after their levels. The filter hides 2, and 1 and 3 have priority.
    [Theory]
    [InlineData("", true, "13456", 5), InlineData("", false, "31654", 5)]
    [InlineData("2", true, "213456", 5), InlineData("35", false, "53164", 5), InlineData("7", true, "13456", 5)]
    public void The_chosen_lead_then_the_priority_counts_then_the_order(string chosen, bool isAscending, string order, int matching)
    {
        // The seventh hero gets a level but isn't passed as part of the roster. Choosing "7"
        // therefore adds nobody, and the order stays 13456.
        var seven = Samples.Party[..7];
        foreach (var (i, hero) in seven.Index()) hero.Data.level = i + 1;
        var result = new List<ICharacter>();
        // The count covers heroes that pass the filter, not the length of the result: choosing 2
        // gives six heroes, 213456, but still 5. Since true sorts after false, comparing b with a
        // puts 1 and 3 first. The direction doesn't turn this round: descending gives 31654, and
        // with 3 and 5 chosen 53164.
        var count = new AllHeroesVisualsSorter().SortHeroes(seven[..6], [.. chosen.Select(character => seven[character - '1'])], _ => true, hero => hero.Data.level != 2,
            (a, b) => a.Data.level - b.Data.level, isAscending, default, result, (a, b) => (b.Data.level is 1 or 3).CompareTo(a.Data.level is 1 or 3));
        Assert.Equal((order, matching), (string.Concat(result.Select(hero => hero.Data.level)), count));
    }

    [Fact]
    public void An_order_that_fails_leaves_everybody_as_they_came()
    {
        var (all, result) = (Samples.Party, new List<ICharacter>());
        // The exception must not reach the caller, and the result must still hold the whole party
        // in its first order.
        new AllHeroesVisualsSorter().SortHeroes(all, [], _ => true, _ => true, (_, _) => throw new InvalidDataException(), true, default, result);
        Assert.Equal(all, result);
    }

    [Fact]
    public void The_rules_of_a_battle_are_filters_that_stay()
    {
        started.Order(heroes: ["aldric", "lioba", "robin", "pip"]);
        var classId = started.Player.AllCharacters[2].ClassId;
        var grid = Show(new Provider { FullBattleRulesPack = new() { IndividualRules = [new() { Type = BattleRuleType.Class, ClassId = classId }] } });
        // Clicks at x = 53, 118, 183 and 248 must not widen the choice. The comparison below uses
        // sets, so the order of the cells doesn't matter.
        for (var i = 0; i < 4; i++) started.Game.Click(53 + i * 65, 140);
        Assert.Equal(started.Player.AllCharacters.Where(hero => hero.ClassId == classId).ToHashSet(), grid.VisibleCells.Select(cell => cell.Character!).ToHashSet());
        Assert.True(grid.partyLimitationInfoView.IsOn);

        // Without a rules pack the same grid has to show the four heroes again.
        grid.InitWithDataProvider(new Provider());
        grid.Ready();
        started.Game.Host.Run(seconds: .1);
        Assert.Equal(4, grid.VisibleCells.Count);
    }

    [Fact]
    public void Dragons_stand_in_big_cells_and_one_that_has_come_takes_the_place_of_its_shadow()
    {
        var player = started.Player;
        var grid = Show(new Provider { CharacterPoolType = CharacterType.Dragon });
        // The player owns no dragon yet, and this provider doesn't ask for possible ones, so the
        // text for an empty grid appears.
        Assert.Equal((0, true), (grid.ItemCount, grid.emptyStateText.Object.IsActive));

        grid.InitWithDataProvider(new Provider { CharacterPoolType = CharacterType.Dragon, ShouldShowAllPossibleCharacters = true, HasPresetPicker = true });
        grid.Ready();
        var moss = started.Get<ICharacterFactory>().CreateWithBaseInitials(RealContent.IdOf("moss"), player);
        player.AddCharacterToPlayer(moss);
        // Ready is called again to take in the new dragon. It must replace the entry for the same
        // BaseId, not stand beside it.
        grid.Ready();
        started.Game.SavePicture("DragonGrid");
        Assert.Equal((4, false), (grid.CellsPerRow, grid.emptyStateText.Object.IsActive));
        Assert.Same(moss, grid.VisibleCells[0].Character);
        Assert.Single(grid.VisibleCells, cell => cell.Character!.BaseId == moss.BaseId);
    }

    AllHeroesVisuals Show(Provider provider)
    {
        var page = new SceneObject("Page").Fill().OnCanvas(global::Engine.Drawing.SortingLayer.UITopFeedback);
        var grid = page.HeroGrid().FullHeight(690, top: 111);
        started.Game.Kingdom.Get<Game.Home.KingdomScreen>().Object.Add(page);
        // The provider has to be set before Ready; the short run then gives the cells time to
        // appear.
        grid.InitWithDataProvider(provider);
        grid.Ready();
        started.Game.Host.Run(seconds: .1);
        return grid;
    }

    sealed class Provider : IAllHeroesDataProvider
    {
        public IReadOnlyList<ICharacter> SelectedCharacters => [];
        public CharacterType CharacterPoolType { get; init; }
        public bool ShouldShowAllPossibleCharacters { get; init; }
        public bool HasPresetPicker { get; init; }
        public FullBattleRulesPack? FullBattleRulesPack { get; init; }

        public AllHeroesCell.CellState GetCellState(IAllHeroesCell cell) => AllHeroesCell.CellState.Default;
    }
}
