/*
 * Builds the scene of the book: a background, title, gold panel and back button around two pages
 * that take the same place. Home creates the open book with its two tabs, the shelves of factions
 * and the boss list. Faction creates the page for a single faction, which starts hidden. The
 * builders only create and connect the parts, mostly with empty texts; the container view and the
 * two page components fill them and switch between them at run time.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Bars;
using Game.Characters;
using Game.Currencies;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.StaticData.Icons;
using Game.Widgets.Badges;
using Game.Widgets.Lists;

namespace Game.Heroes.Book;

public static class BookOfHeroesScene
{
    public const string Name = "BookOfHeroesScene";
    const float TomeHeight = 250, HeadHeight = 104, ShelfWidth = 700, ShelfHeight = 290;

    [SceneBuilder(Name)]
    public static BookOfHeroesScreenContainerView Build(SceneObject root)
    {
        root.Landscape("army-hall").BlockTouches();
        root.PageTitle("Book.Title").AutoSize(24);
        root.CurrencyPanel(right: [TopPanelCurrency.Gold]);
        return root.Add(new BookOfHeroesScreenContainerView
        {
            backButton = root.BackButton(),
            bookOfHeroesHome = Home(root.Child("Home").FullHeight(720, top: HeadHeight)),
            bookOfHeroesFactionHeroes = Faction(root.Child("Faction").FullHeight(720, top: HeadHeight).Hidden()),
        });
    }

    static BookOfHeroesHomeScreen Home(SceneObject page)
    {
        // The shelves begin 4 above the lower edge of the tome. The wide size of 1404 has room for
        // two columns of 700, the narrow one of 704 for one.
        var shelves = page.Viewport().ResponsiveWidth(704, top: TomeHeight - 4, wide: 2 * ShelfWidth + 4);
        var groups = CharacterFactionExtenstion.BOOK_SORTED_FACTION_GROUPS;
        var columns = shelves.Child("Shelves").Add(new PanelColumnsLayout { PanelWidth = ShelfWidth, Gap = 0, Padding = new(Top: 44) }).Scrolls();
        columns.Paint(new Shelf()).DockTop(60, left: 2, right: 2, y: -16).Free();
        // Starts hidden, until ShowTab of the home screen turns it on for the bosses tab.
        var bosses = HeroBookListView.Build(page).ResponsiveWidth(700, top: TomeHeight - 4, bottom: 12).Hidden();

        // The array is needed because the sections are read twice below. A lazy query would build
        // every shelf a second time, and the titles and crests would belong to different shelves.
        var sections = groups.Select(group => Shelf(columns, group)).ToArray();

        var tabs = page.Add(new Tabs());
        var pictures = new[] { new OpenBookPicture(0), new OpenBookPicture(1) };
        // The picture is looked up through a function, so it follows the chosen tab: the first one
        // for factions, the second for bosses.
        var tome = page.Paint("Tome", () => pictures[tabs.Chosen]).Top(600, TomeHeight);
        // The indexes must match the tab constants of BookOfHeroesHomeScreen, as they decide both
        // the tab that a click chooses and the place of each count and badge.
        var leaves = new[] { Leaf(tome, tabs, 0, "heroes", "Book.Factions"), Leaf(tome, tabs, 1, "skull", "Book.Bosses") };
        return page.Add(new BookOfHeroesHomeScreen
        {
            tabs = tabs,
            counts = [.. leaves.Select(leaf => leaf.Count)],
            badges = [.. leaves.Select(leaf => leaf.Badge)],
            factionsContent = shelves.Object,
            shelfTitles = [.. sections.Select(shelf => shelf.Title)],
            factionItems = [.. sections.SelectMany(shelf => shelf.Crests)],
            bossesContent = bosses,
        });
    }

    static (Label Count, PanelNotificationController Badge) Leaf(ISceneElement tome, Tabs tabs, int index, string icon, string name)
    {
        var leaf = tome.Child("Leaf").Add(new TouchArea()).Top(226, 196, x: index == 0 ? -156 : 156, y: 14);
        leaf.Icon(icon, 84).Top(y: 10);
        leaf.Text(name, TextStyles.Strong(31)).AutoSize(18).Top(216, 42, y: 96);
        leaf.Clickable().Clicked += () => tabs.Chosen = index;
        // The count stays empty until the home screen's ShowProgress sets it.
        return (leaf.Text("", TextStyles.Quiet(26)).Top(216, 36, y: 138), leaf.Badges());
    }

    static (AnimatedListItem Title, IEnumerable<BookOfHeroesFactionCell> Crests) Shelf(ISceneElement columns, FactionGroup group)
    {
        var shelf = columns.Paint(new Shelf()).Top(ShelfWidth, ShelfHeight);
        var info = new FactionGroupInfo(group);
        var title = shelf.Row(spacing: 10).Top(600, 56, y: 18);
        title.Icon(info.Icon, 46);
        title.Text(info.DisplayName, TextStyles.Title(34));
        var entrance = title.Object.Add(new AnimatedListItem { positionOffset = new(-60, 0), AnimationDuration = .3f });
        // Filtering the sorted factions, rather than taking the group's own list, gives the crests
        // the order of the book. Three crests land at x = -216, 0 and 216, which leaves 16 between
        // their areas of 200; a fourth would be centred at 432, outside the shelf of 700.
        return (entrance, [.. CharacterFactionExtenstion.BOOK_SORTED_FACTIONS.Where(group.GetFactions().Contains)
            .Select((faction, i) => BookOfHeroesFactionCell.Build(shelf, faction).Bottom(x: (i - 1) * 216))]);
    }

    static BookOfHeroesFactionHeroesScreen Faction(SceneObject page)
    {
        page.Paint(new Glow(0xFFF3C0, .5f)).Top(340, 340, y: -80);
        return page.Add(new BookOfHeroesFactionHeroesScreen
        {
            factionIcon = page.Icon("banner", 176).Top(),
            title = page.Text("", TextStyles.Title(52)).AutoSize(30).Top(660, 72, y: 168),
            description = page.Text("", TextStyles.Pale(24)).Wrapped().AutoSize(17).Top(620, 68, y: 240),
            previousFactionButton = Arrow(page, "Previous", x: -230),
            nextFactionButton = Arrow(page, "Next", x: 230).Mirrored(),
            pages = HeroBookListView.Build(page).ResponsiveWidth(700, top: 318, bottom: 12),
        });
    }

    static Button Arrow(ISceneElement page, string name, float x)
    {
        // One arrow picture serves both directions: the caller mirrors it for the next faction.
        var button = page.Child(name).Top(64, 84, x, y: 50).IconButton("arrow", Palette.Blue).Fill();
        button.Object.Name = name;
        return button;
    }
}
