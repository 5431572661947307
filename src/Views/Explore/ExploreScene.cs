/*
 * Builds the object tree of the exploration scene in code. The land hangs below the joystick and
 * contains the camera, ground, dotted way, player and map objects, while the HUD and the top bar
 * hang directly below the root. Build creates shared parts first, because later ones take them in
 * their initializers: the camera and player controller go to the arrow, and the arrow to the
 * presenter and camera controller. The ExploreMapScreen returned at the end holds the parts that
 * ExploreSceneInstaller hands to other classes.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Physics;
using Game.Art;
using Game.Bars;
using Game.Battles.Hud;
using Game.Currencies;
using Game.Explore.Hud;
using Game.Explore.Land;
using Game.Explore.Party;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens;
using Game.Shell;

namespace Game.Explore;

public static class ExploreScene
{
    const float PlayerRadius = 30, HugeSize = 20_000;

    [SceneBuilder(IGameSceneManager.EXPLORE_SCENE)]
    public static ExploreMapScreen Build(SceneObject root)
    {
        var stick = root.Joystick();
        stick.Object.Add(new Canvas { IsGroup = true });
        stick.Object.Add(new Viewport());
        stick.Ring.OnCanvas(SortingLayer.UITopFeedback);
        // The player's walker and the map visuals share this one registry, so the walker is tested
        // against the colliders that the visuals enter there.
        var (land, physics) = (stick.Child("Land"), new ColliderRegistry());
        var camera = land.Add(new Camera());
        land.Child("Ground").Center(HugeSize, HugeSize).Add(new LandGroundRenderer(camera));
        // Two lines lie on the same points: 15 units of yellow on 24 of ink, which leaves an ink
        // rim of 4.5 units on each side. Their Step and Speed must match, or the dots would drift
        // apart.
        Line[] line = [Dots(land, width: 24, RgbColor.Ink), Dots(land, width: 15, Palette.Yellow)];
        var player = land.Child("Player");
        var controller = new ExplorePlayerController
        {
            Walker = player.Add(new Walker(physics, PlayerRadius) { SidestepDistance = LandPlacementExtensions.Tile * .75f }),
            Joystick = stick
        };
        player.Add(controller);
        var visuals = land.Add(new ExploreMapVisuals { objectsContainer = land.Child("Things"), playerController = controller, physics = physics });

        var hud = root.Child("Hud").Fill().FromEdgeToEdge().OnCanvas(SortingLayer.UI);
        hud.TopShade();
        var arrow = Arrow(hud, camera, controller, line);
        var leave = hud.IconButton("exit", Palette.Slate, iconSize: 50).TopLeft(79, 79, x: 18, y: 18).PressedByEscape();
        var party = hud.IconButton("helmet", Palette.Blue, iconSize: 82).BottomRight(118, 118, x: -22, y: 40);
        (leave.Object.Name, party.Object.Name) = ("Leave", "Party");
        var announcement = hud.Announcement();
        announcement.backgroundImage.Move(y: 140);                // places the announcement above the party button

        root.TopBar();                                            // dialogs need the top bar
        var gold = hud.CurrencyBar(new(TopPanelCurrency.Gold, hasPlusSign: false));
        // The fader keeps the gold bar invisible until its amount counts. It stays for one second
        // after that and fades during the last .3 seconds.
        gold.Object.TopRight(x: -15, y: 108).Add(new CountingCurrencyBarFader(gold));
        root.RewardFlights(topPanel: null, elsewhere: party, gold);
        root.Add(new ExploreMusic());
        root.Add(new BackButtonListener());
        return root.Add(new ExploreMapScreen
        {
            Show = root.Add(new ExploreEventPresenter { Visuals = visuals, QuestArrow = arrow, Announcement = announcement }),
            CameraController = land.Add(new ExploreCameraController { Camera = camera, playerController = controller, arrow = arrow }),
            LeaveButton = leave,
            PartyButton = party,
            TaskPlace = hud.Child("Task").TopLeft(552, 74, x: 120, y: 20),
        });
    }

    /// <summary>
    /// Both lines get the size of the ground and the same centre, so points in land coordinates fit
    /// them without conversion.
    /// </summary>
    static Line Dots(SceneObject land, float width, RgbColor rgbColor) =>
        land.Child("Way").Center(HugeSize, HugeSize).OnCanvas(SortingLayer.Default, order: 1)
            .Add(new Line { Width = width, Step = 34, Speed = 60, Tint = rgbColor });

    static ExploreQuestArrow Arrow(SceneObject hud, Camera camera, ExplorePlayerController player, Line[] line)
    {
        // Stays hidden until a quest sets a target through PointTo. The arrow moves and turns this
        // empty object, and the disc follows as its child.
        var place = hud.Child("QuestArrow").Center(0, 0).Hidden();
        var disc = place.Paint(new MedalDisc(Palette.Yellow)).Center(84, 84);
        disc.Icon("up", 56);
        // In a window of 1920 x 1080 the paddings limit the arrow to x from -900 to 900 and y from
        // -466 to 380, measured from the centre. A target at (1800, 0) is scaled by 900 / 1800 to
        // (900, 0), and the arrow is turned by -90 degrees. Targets up to y = 446, which is 540 -
        // barHeight, count as visible and get the dotted line instead.
        var arrow = place.Add(new ExploreQuestArrow
        {
            worldCamera = camera,
            player = player,
            line = line,
            picture = disc.Object,
            barHeight = 94,
            edgePadding = new(Top: 160, Bottom: 74, Left: 60, Right: 60),
        });
        // A click lets the party walk to the target, and does nothing if there is none.
        disc.Touchable().Clicked += arrow.Follow;
        return arrow;
    }
}
