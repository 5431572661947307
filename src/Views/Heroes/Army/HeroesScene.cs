/*
 * Builds the heroes screen with its two tabs, all heroes and dragons. Each tab has its own
 * background, called a hall, while both share one sheet with the hero grid and, for locked
 * dragons, a panel that starts hidden. Build creates the halls and the book button first, then the
 * sheet, whose width decides through PlaceHeader where the header's parts go. The parts that
 * change later are handed to HeroesScreen.
 */
using Engine;
using Engine.Building;
using Game.Art;
using Game.Bars;
using Game.Currencies;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Tutorials.Tags;
using Game.Widgets.Badges;

namespace Game.Heroes.Army;

public static class HeroesScene
{
    public const string Name = "HeroesScene";
    const float SheetTop = 332, WideSheetTop = 184, BesideTabs = 250, FromEdge = 44, TabBarHeight = 170;

    [SceneBuilder(Name)]
    public static HeroesScreen Build(SceneObject root)
    {
        root.Paint(new PageBackground()).BlockTouches().FillWindow();
        (SceneObject Hall, SceneObject Title, SceneObject Sign)[] halls =
        [
            Hall(root, "army-hall", "AllHeroes.Title", "faction-ironbound", Palette.Blue),
            Hall(root, "dragon-hall", "Faction.Dragons", "burn", Palette.Red),
        ];
        // The first tab's hall is visible at the start. The halls stand in the same order as the
        // tabs of the sheet below, and this order must be kept, since HeroesScreen gets both as
        // lists.
        halls[^1].Hall.Hidden();
        var page = root.Child("Page").FullHeight(720);
        var edge = root.Child("Edge").ResponsiveWidth(720);
        var book = edge.Banner("tome", Palette.Cloth).Clickable();
        book.Object.Name = "Book";
        book.Plate("Book.Button").Bottom(y: 18);

        var (sheet, tabs) = page.Sheet(tabWidth: 318, "GetMore.HeroesTitle", "Faction.Dragons");
        // PlaceHeader uses the book and the halls, so both must exist before this call. On a wide
        // sheet the top rises from 332 to 184, which gives the list 148 more.
        sheet.ResponsiveWidth(708, top: SheetTop, bottom: -60, wideTop: WideSheetTop, onChanged: PlaceHeader);
        // The padding of 170 + 40 = 210 lets the last heroes scroll up clear of the tab bar.
        var grid = sheet.HeroGrid(width: 660, onParchment: true, bottomPadding: TabBarHeight + 40, book).Fill(sides: 24, top: 30, bottom: 30);
        grid.bigCellRowHeight = 290;
        var locked = sheet.Child("Locked").FullHeight(640, top: 36).Hidden();
        var nest = locked.Scenery("volcano").Top(640, 380);
        nest.Icon("dragon-egg-common", 210).Move(y: -50).Wiggles(angle: 5, pause: 2).Icon("sleep", 84).TopRight(x: 60, y: -30);
        nest.Icon("lock", 84).Bottom(y: -30);
        locked.Text("AllHeroes.DragonsAsleep", TextStyles.Strong(34)).Wrapped().AutoSize(24).Top(600, 90, y: 412);

        return root.Add(new HeroesScreen
        {
            allHeroesVisuals = grid.Tagged("army"),
            tabs = tabs,
            halls = [.. halls.Select(hall => hall.Hall)],
            dragonsBadge = tabs[1].Badges(),
            dragonsLockedScreen = locked,
            dragonsLockedText = locked.Text("", TextStyles.Body(27)).Rich().Wrapped().AutoSize(20).Top(560, 76, y: 496),
            topPanel = root.CurrencyPanel(right: [TopPanelCurrency.ArmySizeCapHeroesScreen, TopPanelCurrency.Diamond]),
        });

        // If the list is wide, the title is beside the tabs, so that the list can begin higher.
        void PlaceHeader(bool isWide)
        {
            book.TopRight(x: isWide ? -FromEdge : -16, y: 100);
            // Both halls are adjusted, including the hidden one, so that changing the tab needs no
            // new layout.
            foreach (var (_, title, sign) in halls)
            {
                title.Top(x: isWide ? BesideTabs : 0, y: 84);
                // The banner is hidden on a wide sheet, where the title moves beside the tabs and
                // the sheet reaches higher.
                sign.SetActive(!isWide);
            }
        }
    }

    /// Creates the background of a tab of the hero screen: a landscape, the title, and a banner with the icon `sign` and the colour `cloth`. The landscape's
    /// height doesn't depend on the screen.
    static (SceneObject Hall, SceneObject Title, SceneObject Sign) Hall(SceneObject root, string landscape, string title, string sign, RgbColor cloth)
    {
        var hall = root.Child("Hall").Fill();
        // The landscape spans the whole window, whereas the title and the banner keep to a column
        // of 720 like the page.
        hall.Landscape(landscape).DockTop(1600).FromEdgeToEdge();
        var middle = hall.Child("Middle").FullHeight(720);
        var banner = middle.Banner(sign, cloth).TopLeft(x: 16, y: 100);
        // The title and the banner are returned separately because PlaceHeader moves or hides
        // them; the hall itself is switched with the tab.
        return (hall, middle.SceneTitle(title), banner.Object);
    }
}
