/*
 * Builds the Mystery Island screen in code and returns its VazovidiView with the parts it needs
 * already assigned. Build lays out the backdrop, the map, the side panel and the corner buttons
 * under one root. Map creates the land with its two tile layers and the scroll area that moves and
 * zooms it, while Stars fills the bottom panel with the reward track. The title, the voyage number
 * and the currencies are placeholders here, which VazovidiView replaces when it is enabled or
 * refreshed.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Layout;
using Engine.Tiles;
using Game.Art;
using Game.Bars;
using Game.Campaign.Difficulties;
using Game.HexIsland.Map;
using Game.Kit;
using Game.Screens;
using Game.Widgets.Lists;
using Game.Widgets.Maps;
using Game.Widgets.Timers;
using Game.Widgets.Toggles;

namespace Game.HexIsland;

public static class VazovidiScene
{
    /// <summary>
    /// VazovidiUIController passes the same constant to its base, which ties the controller to the
    /// scene built here.
    /// </summary>
    public const string Name = "VazovidiScene";

    /// The size of the hex island in tiles. SeaBeside and SeaAbove are the width and height of the sea around it.
    const int Columns = 12, Rows = 15;
    const float SeaBeside = 420, SeaAbove = 680;

    /// The width of the progress bar for the stars won on the Mystery Island, which has room for ten rewards.
    const float TrackWidth = 1060;

    [SceneBuilder(Name)]
    public static VazovidiView Build(SceneObject root)
    {
        root.Paint(new HexSeaPicture()).BlockTouches().FillWindow();
        var (map, scroll) = Map(root.Viewport().Fill().FromEdgeToEdge().Object);
        var helper = root.Child("Tip").Center(10, 10);
        root.TopShade().FromEdgeToEdge();
        root.Fade().DockBottom(250).FromEdgeToEdge();
        var hud = root.Child("Hud").AsSidePanel();
        var plate = hud.DarkPanel().Top(685, 176, y: 92);
        // Lets touches on the plate through to the map, unlike the bottom panel, which blocks
        // them.
        plate.IsTouchTarget = false;
        hud.Get<SidePanelLayout>()!.Background = plate.Object;
        var title = hud.BigTitle("", size: 78).Top(640, 110, y: 92);
        var chips = hud.Child("Chips").Top(440, 44, y: 204);
        chips.Chip("map", "Voyage 0000", out _, out var voyage).Right();

        var panel = hud.DarkPanel().BlockTouches().Bottom(685, 112, y: 122);
        Stars(panel.Object);
        // The difficulty picker spans x 18 to 242, so 256 leaves a gap of 14 before this button.
        var info = hud.IconButton("info", Palette.Blue, iconSize: 44).BottomLeft(78, 78, x: 256, y: 28);
        info.Object.Name = "Info";
        var corners = root.Child("Corners").Fill().FromEdgeToEdge();
        var back = corners.BackButton();
        back.Object.Add(new BackButton { button = back });
        var currencyPanel = root.CurrencyPanel(right: []);
        // The offsets of the two bubbles differ by 122 and each is 108 wide, so 14 remain between
        // them.
        var bosses = hud.Child("BossBubble").BottomRight(108, 108, x: -146, y: 8);
        var vaults = hud.Child("VaultBubble").BottomRight(108, 108, x: -24, y: 8);
        var home = corners.HomeButton();
        root.DifficultyPicker(hud.PickerButton().BottomLeft(224, 78, x: 18, y: 28), isWide: true);
        return root.Add(new VazovidiView
        {
            homeButton = home,
            infoButton = info,
            topPanel = currencyPanel,
            title = title,
            voyage = voyage,
            cycleTimer = chips.Countdown().Left(),
            scroll = scroll,
            map = map,
            tooltipLocationHelper = helper,
            bosses = VazovidiBubbleView.Build(bosses, "Bosses", "skull", Palette.Red),
            vaults = VazovidiBubbleView.Build(vaults, "Vaults", "chest", Palette.Yellow),
        });
    }

    static (VazovidiMap, PinchableScrollRect) Map(SceneObject view)
    {
        // Staggered rows are shifted by half a tile, so 12 columns take up 12.5 tile widths.
        var (width, height) = ((Columns + .5f) * HexTileShape.Width, Rows * HexTileShape.Row);
        var land = view.Child("Island").Center(width + 2 * SeaBeside, height + 2 * SeaAbove);
        var ground = land.Add(new TouchArea());
        // The negative insets extend this area by 680 beyond the land on each side.
        land.Child("Sea").Fill(sides: -SeaAbove, ends: -SeaAbove).Add(new TouchArea { IsTouchTarget = true });      // the map can also be dragged here
        var (shores, tiles) = (Tiles("Shores"), Tiles("Tiles"));
        var map = land.Add(new VazovidiMap { tiles = tiles, shores = shores, button = ground.Touchable().WithClickSound() });
        return (map, land.Add(new PinchableScrollRect
        {
            identifier = "Island",
            IsCentered = true,
            MinZoom = .62f,
            MaxZoom = 1.4f,
            DefaultZoom = 1,
            shouldBlockIfNotRootScreen = false
        }));

        // Each layer is twice the island's size and shifted by half of it, so its centre lies on a
        // corner of the island. Horizontally it runs from -1.5 to +0.5 island widths, measured
        // from the island's middle.
        TileMap Tiles(string name) => land.Child(name).Center(2 * width, 2 * height, x: -width / 2, y: -height / 2)
            .Add(new TileMap(new(HexTileShape.Width, HexTileShape.Row)) { IsStaggered = true });
    }

    static void Stars(SceneObject panel)
    {
        panel.Icon("star", 43).TopLeft(x: 40, y: 12);
        // The window is 556 wide and the track 1060, so only about half of the track is visible
        // and the rest is reached by scrolling sideways.
        var track = panel.Viewport().TopLeft(556, 108, x: 118).Child("Track").Center(TrackWidth, 0);
        panel.Add(new IslandStarsBar
        {
            track = track.ScrollsSideways(),
            counterText = panel.Text("", TextStyles.Bright(22)).AutoSize(18).TopLeft(108, 30, x: 10, y: 58),
            progressBar = track.ProgressBar(BarColor.Prize, 0).Left(TrackWidth - 46, 30, y: 8),
        });
    }
}
