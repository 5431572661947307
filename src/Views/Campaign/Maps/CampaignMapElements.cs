/*
 * Builds the object trees of both campaign maps and hands their parts to the view components that
 * run them. StoryMap and EpisodeMap are the entry points; the private helpers create a land, a
 * stage disc and the arrow. Objects start with neutral looks, such as slate discs, and stages get
 * no position here: EpisodeMapView.LayOut places them later. It also calls PathDots and FromMiddle
 * each time it arranges the map, so these two serve a map that already exists.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Campaign.Episodes;
using Game.Campaign.Lands;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Badges;
using Game.Widgets.Maps;

namespace Game.Campaign.Maps;

/// Creates the two maps of the campaign: the story map with all lands, and the map of a single episode.
static class CampaignMapElements
{
    const float LandScale = .47f, DiscSize = 72, BossSize = 88, BreadcrumbGap = 27, BreadcrumbSize = 11;

    extension(ISceneElement parent)
    {
        public StoryMapView StoryMap()
        {
            var view = parent.Child("StoryMap").Fill().FromEdgeToEdge();
            view.Add(new Viewport());
            var chart = view.Child("Chart").Center(StoryMapLayout.Upright.Size.X, StoryMapLayout.Upright.Size.Y);
            var background = chart.Paint(new StoryMapBackground(OpenLands: 0, StoryMapLayout.Upright)).Fill();
            // Side -1 takes the share from -1 to 0 and side 1 the share from 1 to 2, so the open
            // seas adjoin the chart, which fills 0 to 1.
            foreach (var side in (int[])[-1, 1]) chart.Paint(new StoryMapBackground(OpenLands: 0, StoryMapLayout.Upright, side))
                .BlockTouches().Share(side, side + 1);
            // Each land is split over two layers: its island goes into Lands, its name, stars and
            // lock into Signs. The fading is attached to Signs alone, so the islands keep their
            // opacity when the signs fade.
            var (lands, signs) = (chart.Child("Lands").Fill(), chart.Child("Signs").Fill().FadesWith(MapDisplayType.StoryMap));
            StoryMapNode[] nodes = [.. EpisodeLandConfig.All.Select(episodeLandConfig => LandNode(lands, signs, episodeLandConfig))];
            return view.Add(new StoryMapView
            {
                chart = chart.Add(new Group()),
                background = background,
                nodes = nodes,
                arrow = Pointer(signs),
                pinchableScrollRect = chart.Add(new PinchableScrollRect
                {
                    identifier = "StoryMap",
                    MinZoom = 1,
                    MaxZoom = 1.8f,
                    DefaultZoom = 1,
                    IsTouchTarget = true,
                    IsCentered = true,
                    shouldBlockIfNotRootScreen = false,
                }),
            });
        }

        /// The button of an episode's artifact set. Shows its name if nameWidth isn't 0.
        public EpisodeArtifactSetButton EpisodeSet(float nameWidth = 0)
        {
            const float Size = 48;
            // The component sits on the outer place, not on the touch area, because Show switches
            // the area off for episodes without a set. With a nameWidth of 200, the place is 248
            // wide: the icon at the left and the name in the rest.
            var place = parent.Child("Set").Center(Size + nameWidth, Size);
            var area = place.Child("SetButton").Add(new TouchArea()).Fill().Hidden();
            return place.Add(new EpisodeArtifactSetButton
            {
                button = area.Clickable(),
                icon = area.Icon("chest", Size - 4).Left(),
                text = nameWidth > 0 ? area.Text("", TextStyles.Bright(21)).Aligned(Align.Start).Wrapped().AutoSize(14).Right(nameWidth, Size) : null,
            });
        }
    }

    public static SceneObject FadesWith(this SceneObject branch, MapDisplayType map)
    {
        // The controller sets the group's alpha and touch blocking during each change of map, so
        // other code that sets them on this group would be overruled.
        branch.Add(new MapTransitionController(map, branch.Add(new Group())));
        return branch;
    }

    /// <summary>
    /// The stages must come in the order of the path: the last one becomes the boss, and
    /// EpisodeMapView joins each node to the one before it in the list.
    /// </summary>
    public static EpisodeMapView EpisodeMap(SceneObject root, EpisodeData episode, IReadOnlyList<StageDescriptor> stages)
    {
        root.FillWindow().Add(new Viewport());
        var map = root.Child("Land").Scrolls().ScaleToWidth(EpisodeMapLayout.Upright.Size.X, EpisodeMapLayout.Upright.Size.Y);
        var background = map.Paint(new EpisodeMapBackground(episode.episodeNumber, EpisodeMapLayout.Upright)).WithMotion().BlockTouches();
        var signs = map.Child("Signs");
        var pathContainer = signs.Child("Way");
        return root.Add(new EpisodeMapView
        {
            episodeData = episode,
            scroll = map.Get<Scroll>()!,
            background = background,
            signs = signs,
            pathContainer = pathContainer,
            nodes = [.. stages.Select((stage, index) => Disc(signs, stage, isBoss: index == stages.Count - 1))],
            party = signs.Child("Party"),
            highlight = Pointer(signs, above: 92),
        });
    }

    static StageNode Disc(SceneObject signs, StageDescriptor stage, bool isBoss)
    {
        var size = isBoss ? BossSize : DiscSize;
        // StageNode moves and scales this outer node, and the disc, sign, lock and stars follow as
        // its descendants. The slate disc lasts until StageNode.Initialize chooses the colour and
        // halo.
        var node = signs.Child("Node").Center(size, size);
        var disc = node.Paint($"Stage{stage.stageNumber}", () => new StageMarkerDisc(Palette.Slate, HasHalo: false)).Center(size, size);
        return node.Add(new StageNode
        {
            StageDescriptor = stage,
            disc = disc,
            button = disc.Clickable(),
            sign = isBoss ? disc.Icon("skull", size * .6f).Object : disc.Text($"{stage.stageNumber}", TextStyles.Number(size * .41f)).Fill().Object,
            lockIcon = disc.Icon("lock", size * .5f).Object,
            starsController = disc.StageStars(size: 31).Bottom(y: -16),
        });
    }

    /// Creates the dots of the slightly curved path between two stages on the campaign's map, as children of `pathContainer`. Dots that would be hidden are
    /// omitted.
    public static SpriteGraphic[] PathDots(SceneObject pathContainer, Vector2 from, Vector2 to, Func<Vector2, bool> isHidden)
    {
        // `from` and `to` must differ, since the shares below are divided by their distance. Old
        // dots aren't removed here; the caller clears the container first.
        var length = Vector2.Distance(from, to);
        // One disc size is taken off the length, half a disc for either end. A length of 180 gives
        // (180 - 72) / 27 = 4 dots; stages that are close together still get one, in the middle.
        var count = Math.Max(1, (int)((length - DiscSize) / BreadcrumbGap));
        return [.. Enumerable.Range(0, count).Select(breadcrumb =>
        {
            // Spreads the dots evenly around the middle of the path. For 4 dots on a length of
            // 180, the shares are .275, .425, .575 and .725. The sine then lifts them into an arc
            // that would be 12.6 high at its middle and 0 at both ends.
            var share = .5f + (breadcrumb - (count - 1) / 2f) * BreadcrumbGap / length;
            return Vector2.Lerp(from, to, share) + new Vector2(0, length * .07f * MathF.Sin(share * MathF.PI));
        }).Where(point => !isHidden(point)).Select(point => pathContainer.Paint(new StagePathDot(IsWalked: false))
            .Center(BreadcrumbSize, BreadcrumbSize, point.X, point.Y))];
    }

    static StoryMapNode LandNode(SceneObject lands, SceneObject signs, EpisodeLandConfig episodeLandConfig)
    {
        // The touch area is measured from the scaled size, with 10 more in width and 70 more in
        // height, so clicks just beside the island count too.
        var (node, size) = (lands.Child("Node"), EpisodeIslandPicture.Size * LandScale);
        var glow = node.Paint(new Glow(0xFFF4A8, .95f)).Center(340, 340, y: 15);
        var area = node.Child($"Land{episodeLandConfig.Episode}").Add(new TouchArea()).Center(size.X + 10, size.Y + 70);
        // The picture is laid out at its full size and shrunk by its own scale below. That scale
        // doesn't apply to its offset within the area, so Sunk has to be multiplied by LandScale
        // here.
        var picture = area.Paint(new EpisodeIslandPicture(episodeLandConfig.Episode))
            .Center(EpisodeIslandPicture.Size.X, EpisodeIslandPicture.Size.Y, y: EpisodeIslandPicture.Sunk * LandScale);
        picture.Object.Scale = new(LandScale);

        // The sign isn't a child of the node, so moving the node leaves it behind. StoryMapNode
        // receives a reference to it for that reason among others: both must be given matching
        // positions.
        var sign = signs.Child("Sign");
        var plate = sign.Paint(new CaptionBackground()).Center(216, 56, y: -87);
        return node.Add(new StoryMapNode
        {
            EpisodeNumber = episodeLandConfig.Episode,
            sign = sign,
            button = area.Clickable(),
            nodeImage = picture,
            currentGlow = glow.Object,
            episodeTitleText = plate.Text("", TextStyles.Bright(21)).Wrapped().AutoSize(16).Fill(sides: 12, ends: 4),
            starsController = sign.StageStars(size: 38).Move(y: -44),
            starsCounterText = sign.Text("", TextStyles.Bright(20)).AutoSize(16).Center(200, 28, y: -45),
            lockIcon = sign.Icon("lock", 44).Move(y: -10).Object,
            episodeIconButton = sign.EpisodeSet().Move(x: -84, y: -36),
            notificationController = sign.Child("Corner").Center(170, 130).Badges(),
        });
    }

    static SceneObject Pointer(SceneObject parent, float above = 0)
    {
        // The bobbing arrow is a child of the pointer, so callers can set the pointer's position
        // without disturbing the animation. With `above` at 92, the lower edge of the 80 high
        // arrow rests 52 above a stage's centre, clear of an ordinary disc, which reaches 43.2
        // when enlarged as the next stage.
        var pointer = parent.Child("Pointer");
        pointer.Paint(new CurrentStageArrow()).Center(69, 80, y: above).Bobs(height: 14, seconds: .9f);
        return pointer;
    }

    /// Converts from the coordinates of pictures (upper left corner, y down) to those of objects (centre, y up).
    public static Vector2 FromMiddle(Vector2 point, Vector2 size) => new(point.X - size.X / 2, size.Y / 2 - point.Y);
}
