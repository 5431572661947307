/*
 * Shows the cells of the hero grid side by side and tries the grid's filter, with the test class
 * itself as data provider and altar. The constructor recruits seven heroes, stocks the items and
 * hands the grid this object; the grid then calls back into CreateCellForIndex for its cells and
 * asks the other members for their state. Six cells without heroes come first and the seven heroes
 * follow. A soul's use is kept in waitingSoul until the test lets it go on.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Altars;
using Game.Characters;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Rewards.Items;
using Game.Spare;
using Xunit;
using static Game.Heroes.Lists.AllHeroesCell;

namespace Tests.Heroes;

/// Pictures of all kinds of cells in one grid.
public sealed class CellGalleryTests : IDisposable, IAllHeroesDataProvider, AllHeroesAltarCell.IAltar
{
    readonly StartedGame started = new();
    readonly ICharacter hero;
    readonly AltarItemCellViewModel[] items;
    readonly AllHeroesVisuals grid;
    readonly SceneObject page = new SceneObject("Page").Fill().OnCanvas(SortingLayer.UI, order: 900);
    /// <summary>
    /// Null until a soul cell is used; the soul cells share it, so a later use replaces an earlier
    /// one.
    /// </summary>
    Action? waitingSoul;

    public CellGalleryTests()
    {
        hero = started.Recruit("kaya", rank: 3);
        (hero.Data.ascensionLevel, hero.Data.TagType) = (2, HeroTagType.Favorite);
        // The rank comes from the length of the name: "pip" gets 1 + 3 = 4, "redtide" 1 + 7 % 6 =
        // 2, and the five-letter names get 6, the rank that ShouldShowNotificationOnHero looks
        // for.
        foreach (var name in new[] { "robin", "pip", "lioba", "redtide", "zizra", "ukko" }) started.Recruit(name, rank: 1 + name.Length % 6);
        started.Player.AddItemToInventory(PurchaseableItemTypes.XpTome, ConsumableItemSystem.ITEM_ID_XP_TOME_FAITH, 30);
        started.Player.AddItemToInventory(PurchaseableItemTypes.HeroSoul, ConsumableItemSystem.HeroSoulItemIdForRank(3), 2);
        // Must be filled before InitWithDataProvider, since CreateCellForIndex takes cells 0 to 2
        // from here.
        items =
        [
            new AllHeroesXpCellViewModel(hero, started.Player, XpTomeType.Faith, () => 0, new()),
            new AllHeroesSoulCellViewModel(hero, started.Player, HeroSoulType.Rank3, () => true),
            new AllHeroesSoulCellViewModel(hero, started.Player, HeroSoulType.Mega, () => true),
        ];
        _ = started.Game.Kingdom;
        page.Page("General.Hero");
        grid = page.HeroGrid().FullHeight(690, top: 111);
        started.Game.Tap("Heroes").See("Funnel").Stack.TopScreen!.Object.Add(page);
        grid.InitWithDataProvider(this);
        grid.Ready();
        started.Game.Host.Run(seconds: .1);
    }

    public IReadOnlyList<ICharacter> SelectedCharacters => [];
    /// <summary>
    /// Cells 0 to 5 hold no hero, so the hero of a later cell is found at its index less six.
    /// </summary>
    public int NonHeroCellCount => 6;

    public void Dispose() => started.Dispose();

    [Fact]
    public void A_held_tile_counts_on_and_a_soul_waits_for_the_altar_to_agree()
    {
        // Holding the first "Plus" for 1.5 seconds has to count several times: after one "Minus"
        // there are still 3 of the 30 tomes chosen.
        var (host, point) = (started.Game.Host, started.Game.Host.StageInspector.PointOf("Plus")!.Value);
        host.Touches.Down(point.X, point.Y);
        host.Run(seconds: 1.5);
        host.Touches.Up(point.X, point.Y);
        // The soul stays at 0/2 after its tap because its use is only stored. C# evaluates the
        // calls before Do first, so waitingSoul is read after the tap has set it.
        started.Game.Tap("Minus").Tap("Plus#2").See("3/30").See("0/2").Do(waitingSoul!);
        started.Game.See("1/2");
        // Six other cells and seven heroes make 13, in rows of 5, 5 and 3.
        Assert.Equal([5, 5, 3], grid.VisibleCells.GroupBy(cell => cell.Object.Parent).Select(row => row.Count()));

        var learner = AllHeroesCellWithXpBar.Create(new SceneObject("Apart"), 126).Top(y: 720);
        page.Add(learner.Object);
        // Given the experience from before a gain of 120, which is the number looked for below.
        learner.Setup(hero, hero.TotalXp - 120);
        var food = DragonFoodDisplayView.Build(new SceneObject("Apart")).Top(y: 920);
        page.Add(food.Object);
        food.Init(DragonFoodColor.Red, DragonFoodSize.Large, amountInStock: 3, amountRequired: 8);
        var glyphs = GlyphPickerTitleView.Build(new SceneObject("Apart")).Top(y: 1170);
        page.Add(glyphs.Object);
        glyphs.Init("ATK% Glyph", icon: null, totalOwned: 12);
        started.Game.See("120").See("x12").SavePicture("HeroCells");
    }

    [Fact]
    public void The_kinds_of_heroes_are_those_of_the_chosen_faction_and_a_status_hides_nobody()
    {
        var bar = grid.Filter;
        bar.UpdateFilterSelection(HeroFilterType.HeroesStatusFilter, bar.sortButton);
        // The status is chosen, yet all seven recruits must remain in the grid.
        started.Game.Tap("Arena defense");
        Assert.Equal(7, grid.PresentedCharacters.Count);
        bar.Select(HeroFilterType.HeroesFactionOrGroupFilter, CharacterFactionOrGroup.Create(FactionGroup.Wildfolk));
        bar.UpdateFilterSelection(HeroFilterType.HeroesTypeFilter, bar.sortButton);
        // With the Wildfolk chosen, the list of types must leave out Pip, who was recruited too; a
        // tap on Kaya then narrows the grid to the one hero.
        started.Game.Miss("Pip").SavePicture("HeroTypes");
        started.Game.Tap("Kaya");
        Assert.Equal([hero], grid.PresentedCharacters);
    }

    /// <summary>
    /// Marks the dragon scroll, cell 4, as selected, so that the picture shows both states of that
    /// cell.
    /// </summary>
    public CellState GetCellState(IAllHeroesCell cell) => cell is AllHeroesSkillScrollCell { IsDragon: true } ? CellState.Selected : CellState.Default;
    public bool ShouldHeroCellBeLocked(ICharacter character) => character.IsSacrificeLocked();
    public bool IsWantedElsewhere(ICharacter character) => character == hero;
    public string? GetSpecificOverlayText(ICharacter character) => character == hero ? "Max" : null;
    public bool ShouldShowNotificationOnHero(ICharacter character) => character.Rank == 6;

    void IAllHeroesDataProvider.RegisterToExtraCellEvents(int cellIndex, IAllHeroesCell cell)
    {
        // The hook keeps the use instead of calling it, which leaves the soul waiting until the
        // test runs the stored action.
        if (cell is AltarItemCell { CellType: AllHeroesCellType.HeroSoul } soul) soul.PreUseHook += (_, use) => waitingSoul = use;
    }

    public IAllHeroesCell CreateCellForIndex(int cellIndex, AllHeroesRow row, IReadOnlyList<ICharacter> allHeroesCharacters, string sortingMethod, bool filterIsAscending)
    {
        // By index: 0 to 2 items, 3 and 4 scrolls (4 for dragons), 5 the cell for getting more, 6
        // to 10 heroes at the altar, and from 11 heroes in a queue. Cell 11 takes hero 5 with
        // queue number -1, cell 12 takes hero 6 with 0.
        if (cellIndex < 3) row.AddCell<AltarItemCell>().Init(items[cellIndex]);
        else if (cellIndex < 5) row.AddCell<AllHeroesSkillScrollCell>().Init(isDragon: cellIndex == 4, ObjectRarity.Epic, cellIndex);
        else if (cellIndex == 5) row.AddCell<AllHeroesGetMoreCell>();
        else if (cellIndex < 11) row.AddCell<AllHeroesAltarCell>().Init(allHeroesCharacters[cellIndex - NonHeroCellCount], this);
        else row.AddCell<AllHeroesQueueCell>().Init(cellIndex - 12, allHeroesCharacters[cellIndex - NonHeroCellCount], CellState.Selected);
        // Each branch adds one cell to the row, and the last one is handed back to the grid.
        return row.Cells[^1];
    }
}
