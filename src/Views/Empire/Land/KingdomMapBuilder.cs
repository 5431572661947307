using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Game.Art;
using Game.Art.Landscapes;
using Game.Empire.Buildings;
using Game.Empire.Houses;
using Game.Empire.Walkers;
using Game.Home;
using Game.Kit;
using Game.Widgets.Maps;

namespace Game.Empire.Land;

/// Creates the kingdom's map, starting with the ground.
static class KingdomMapBuilder
{
    const float TileWidth = 360, TileHeight = 460, FarthestZoom = .6f, FirstZoom = .78f, NearestZoom = 2, Border = 720, Coarse = 4;

    /// The width of the landscape at each side of the map, and how much of it can be scrolled into view in upright and wide windows.
    const float SurroundingsWidth = 1080, Margin = 110, WideMargin = 600;

    /// The vertical position of the uppermost building on the kingdom's map. Above it, there is only landscape.
    internal const float HighestBuildingY = 280;
    const float LastDoor = 2490;
    const string Bridge = "bridge";

    public static KingdomScreenFocusableObjects Build(SceneObject root, KingdomMapConfig config)
    {
        var view = root.Viewport().Fill().FromEdgeToEdge();
        var land = view.Child("Land").Top(config.Width, config.Height);
        var map = land.Add(new PinchableScrollRect
        {
            identifier = MapViewRegistry.EMPIRE_MAP_ID,
            MinZoom = FarthestZoom,
            DefaultZoom = FirstZoom,
            MaxZoom = NearestZoom,
            FocusHeight = .6f,                                    // a focused building is shown above the buttons at the lower edge
            IsElastic = false,
            IsCentered = true,
            IsTouchTarget = true,
        });
        land.Add(new WideWindowObserver
        {
            Changed = isWide =>
            {
                var margin = isWide ? WideMargin : Margin;
                map.Overscroll = new(margin, -HighestBuildingY, margin, LastDoor - config.Height);
            },
        });
        // the map can also be dragged here
        land.Child("Country").Fill(sides: -SurroundingsWidth, ends: -Border).Add(new TouchArea { IsTouchTarget = true });
        var ground = land.Child("Ground").Fill();
        var things = land.Child("Things").Fill();
        things.Add(new Canvas { IsGroup = true, IsInline = true });
        List<MultiResolutionGraphic> nature = [];
        var signs = land.Child("Signs").Fill();
        signs.Add(new BubblesContainerView { canvasGroup = signs.Add(new Group()) });
        var overlapChecker = signs.Add(new HudOverlapChecker());

        foreach (var (kind, foot) in Each(config.Upright)) nature.Add(things.Standing(kind.Prop, foot).MapProp(kind.Prop, kind.Zoom, kind.PropColors));
        BuildLandscape(ground, map, config, nature, weather: land.Child("Weather").Fill());
        PerKingdomStructureTypeData<KingdomStructureView?> buildings = [];
        foreach (var (type, place) in config.Houses)
            buildings.Add(type, KingdomStructureView.Build(things, signs, type, place, isLeft: place.X < config.Width / 2));
        // the buildings are created last, so that their bubbles are above event banners
        foreach (var (id, place) in config.Slots) StructureView.Build(things, signs, id, place);
        foreach (var (id, place) in config.Shrouds) EmpireZoneShroudView.Build(things, signs, id, place.Foot);
        things.Add(new EmpireWanderingCharactersManager());
        map.ResizeAnchor = things.Children.Single(thing => thing.Name == "CastleSlot");
        return land.Add(new KingdomScreenFocusableObjects { pinchableScrollRect = map, kingdomStructures = buildings, nameBars = overlapChecker });
    }

    static void BuildLandscape(SceneObject ground, PinchableScrollRect map, KingdomMapConfig config, List<MultiResolutionGraphic> nature, SceneObject weather)
    {
        var (left, right) = (-SurroundingsWidth, config.Width + SurroundingsWidth);
        AddOuterLandscape(new(left - Border, -Border), Border, config.Height + 3 * Border);
        AddOuterLandscape(new(right, -Border), Border, config.Height + 3 * Border);
        AddOuterLandscape(new(left, -Border), right - left, Border);
        // landscape that is visible beside the tall dialogs of the lowest buildings
        AddOuterLandscape(new(left, config.Height), right - left, 2 * Border);
        for (var y = 0f; y < config.Height; y += TileHeight)
            for (var x = left; x < right; x += TileWidth) Tile(x, y);

        ground.Add(new LowResolutionGroundPreloader([.. nature.Where(picture => picture.ScrollingMap is not null)]));

        // what moves comes after all that rests, which is then drawn only once
        AddFlat(config.Flat.Where(kind => kind.Prop != Bridge));
        foreach (var river in GroundSectionPicture.Rivers) ground.Child("Glints").Add(new RiverGlints(river)).Fill();
        AddFlat(config.Flat.Where(kind => kind.Prop == Bridge));
        Cloud(new(130, 170), zoom: .6f, seconds: 70);
        Cloud(new(1180, 150), zoom: .5f, seconds: 90);
        ground.Add(new KingdomMapSeasonalAssetsLoader
        {
            nature = nature,
            skyFirst = Cloud(new(860, 210), zoom: .77f, seconds: 60),
            skySecond = Cloud(new(400, 300), zoom: .53f, seconds: 80),
            overlayContainer = weather,
        });

        void AddFlat(IEnumerable<KingdomMapConfig.Scattered> kinds)
        {
            foreach (var (kind, foot) in Each(kinds)) nature.Add(ground.Spot(kind.Prop, foot).MapProp(kind.Prop, kind.Zoom, kind.PropColors));
        }

        void Tile(float x, float y)
            => nature.Add(ground.Child("Tile").Add(new MultiResolutionGraphic(new GroundSectionPicture(config, new(x, y))) { ScrollingMap = map })
                .TopLeft(TileWidth, TileHeight, x, y));

        // Landscape beyond the map, which is only visible when zooming in on a building at its edge.
        void AddOuterLandscape(Vector2 corner, float width, float height)
        {
            var tile = ground.Child("Beyond").Add(new MultiResolutionGraphic(new GroundSectionPicture(config, corner, Coarse)) { ScrollingMap = map })
                .TopLeft(width / Coarse, height / Coarse, corner.X, corner.Y);
            tile.Object.Scale = new(Coarse);
            nature.Add(tile);
        }

        SpriteGraphic Cloud(Vector2 place, float zoom, float seconds) => ground.Spot("Cloud", place).Prop("cloud", zoom).Swings(new(130, 0), seconds);
    }

    static IEnumerable<(KingdomMapConfig.Scattered Kind, Vector2 Foot)> Each(IEnumerable<KingdomMapConfig.Scattered> kinds) =>
        kinds.SelectMany(kind => KingdomMapConfig.Points(kind.At).Select(foot => (kind, foot)));
}
