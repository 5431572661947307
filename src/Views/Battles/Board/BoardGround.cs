using System.Numerics;
using Engine.Drawing;
using Game.Art;
using Game.Art.Board;
using Game.Battles.Map;
using SkiaSharp;

namespace Game.Battles.Board;

/// Draws the ground: the land around the boards, the tiles and their highlights. Only visible parts are drawn.
public sealed class BoardGround(IBattleCameraController? camera = null) : Graphic
{
    const float Breath = .025f, BreathsPerSecond = 1.1f;

    /// Seconds in which highlights appear or disappear if at least ManyTiles change at once, so that an ability for the whole board doesn't flash.
    const float FadeSeconds = .15f;
    const int ManyTiles = 12;

    /// Objects in the landscape around the battle's board are hidden if they would be cut off at the upper edge. They fade over this distance while the view
    /// is dragged.
    const float FadesWithin = 14;
    static readonly Pool mud = new(Surface: 0x7A5538, Edge: 0x4A3226, Waves: 0x9C7350);

    static readonly TileHighlight pointer = new(TileHighlightKind.Info, TileHighlightStrength.Chosen);

    readonly SKPaint faded = new();
    readonly List<Piece> pieces = [];
    readonly Dictionary<GridPosition, Piece> tiles = [];
    float preparedDensity;
    double lastHighlightTime;
    int changedTogether;
    bool isBesideHud;

    /// Identifies the current appearance of the ground. Replaced by a new object whenever the appearance changes.
    object look = new();

    /// The battlefield tile that is selected and highlighted by keyboard. Null if there is none.
    public GridPosition? KeyboardCursorTile
    {
        get;
        set
        {
            if (field is { } last && tiles.TryGetValue(last, out var left)) left.IsPointed = false;
            field = value;
            if (value is { } next && tiles.TryGetValue(next, out var found)) found.IsPointed = true;
        }
    }

    public void Show(BoardLayout layout, Scenery scenery)
    {
        pieces.Clear();
        tiles.Clear();
        preparedDensity = 0;
        look = new();
        foreach (var (picture, size, foot, isBesideHud) in new SurroundingPropsLayout(layout, scenery).All())
            pieces.Add(new(picture, foot - new Vector2(size.X / 2, 0), size) { IsBesideHud = isBesideHud });
        var step = new Tile(Terrain.All[scenery.Terrain], IsOther: true, Stairs: new(Vector2.UnitY, Rise: 0));     // unlike the tiles on which one fights
        pieces.AddRange(layout.Steps.Select(corner => new Piece(step, corner, BoardLayout.TileSize)));
        foreach (var tile in layout.Tiles)
        {
            var lift = layout.LiftOf(tile.Position);
            var picture = PictureOf(tile, scenery, layout);
            pieces.Add(tiles[tile.Position] = new(picture, layout.Corner(tile.Position), BoardLayout.TileSize, lift));
        }
    }

    /// Highlights a tile, or removes its highlight if the type is None. The highlight with the lowest layer is drawn on top. Positions outside of the boards
    /// are ignored.
    public void SetHighlight(GridPosition position, int layer, BattleTileHighlightType type)
    {
        if (!tiles.TryGetValue(position, out var tile) || tile.Highlights[layer].Type == type) return;
        if (lastHighlightTime != Loop.UnscaledTime) (lastHighlightTime, changedTogether) = (Loop.UnscaledTime, 0);
        changedTogether++;
        tile.Highlights[layer] = tile.Highlights[layer].Change(type, lastHighlightTime);
        look = new();
    }

    /// Renders all pictures of the ground in advance, including those of later waves, so that the battle runs smoothly.
    public Task PreparePictures()
    {
        preparedDensity = Pictures.Density;
        var marks = TilePerHighlightType.All.Select(mark => Pictures.Ready(mark, BoardLayout.TileSize));
        return Task.WhenAll(pieces.Select(piece => Pictures.Ready(piece.Picture, piece.Size)).Concat(marks));
    }

    bool IsFading => changedTogether >= ManyTiles && Loop.UnscaledTime < lastHighlightTime + FadeSeconds;

    public override void Prepare(Vector2 size)
    {
        if (camera?.Covered.Top == 0 != isBesideHud) (isBesideHud, look) = (!isBesideHud, new());
        if (Pictures.Density != preparedDensity) _ = PreparePictures();
    }

    protected override object? VisualState(Vector2 size) => IsFading ? null : look;

    public override void Draw(SKCanvas canvas, Vector2 size) => Draw(canvas, canvas.LocalClipBounds.Top, breath: null);

    /// Draws the pulsing highlights. The ground around them is drawn again, so that higher tiles in front cover them.
    internal void DrawPulsingHighlights(SKCanvas canvas)
    {
        var top = canvas.LocalClipBounds.Top;
        var breath = 1 + Breath * (float)Math.Sin(Loop.UnscaledTime * BreathsPerSecond * Math.Tau);
        foreach (var tile in tiles.Values)
        {
            if (!tile.IsPointed && !Array.Exists(tile.Highlights, Pulses)) continue;
            var place = tile.Place;
            place.Offset(0, -tile.Lift);
            canvas.Save();
            canvas.ClipRect(place);
            Draw(canvas, top, breath);
            canvas.Restore();
        }
    }

    protected override void OnDestroy() => faded.Dispose();

    void Draw(SKCanvas canvas, float top, float? breath)
    {
        var seen = SKRect.Inflate(canvas.LocalClipBounds, BoardLayout.TileSize.Y, BoardLayout.TileSize.Y);
        foreach (var piece in pieces)
        {
            var strength = piece.Picture is PropPicture ? 1 - (top - piece.Place.Top) / FadesWithin : 1;
            if (strength <= 0 || piece.IsBesideHud == !isBesideHud || !seen.IntersectsWith(piece.Place)) continue;
            canvas.Save();
            canvas.Translate(piece.Place.Left, piece.Place.Top);
            Pictures.Draw(canvas, piece.Picture, piece.Size, Fade(strength));
            for (var layer = piece.Highlights.Length - 1; layer >= 0; layer--)
                if (piece.Highlights[layer].StrengthAt(IsFading ? Loop.UnscaledTime : double.PositiveInfinity) is > 0 and var shown
                    && TilePerHighlightType.GetData(piece.Highlights[layer].Shown) is { } mark) Draw(canvas, mark, piece.Lift, breath, shown);
            if (piece.IsPointed) Draw(canvas, pointer, piece.Lift, breath);
            canvas.Restore();
        }
    }

    /// The paint for something that is partly transparent. Null if it isn't.
    SKPaint? Fade(float strength)
    {
        if (strength >= 1) return null;
        faded.Color = SKColors.Black.WithAlpha((byte)(255 * strength));
        return faded;
    }

    void Draw(SKCanvas canvas, TileHighlight mark, float lift, float? breath, float strength = 1)
    {
        var breathes = mark.Strength == TileHighlightStrength.Chosen;
        if (breathes && breath is null) return;
        canvas.Save();
        canvas.Translate(0, -lift);
        if (breathes) canvas.Scale(breath!.Value, breath.Value, BoardLayout.TileSize.X / 2, BoardLayout.TileSize.Y / 2);
        Pictures.Draw(canvas, mark, BoardLayout.TileSize, Fade(strength));
        canvas.Restore();
    }

    static bool Pulses(Highlight highlight) => TilePerHighlightType.GetData(highlight.Type) is { Strength: TileHighlightStrength.Chosen };

    static Tile PictureOf(BattleMapTileData tile, Scenery scenery, BoardLayout layout)
    {
        var ((x, y), terrain) = (tile.Position, Terrain.All[scenery.Terrain]);
        var plain = new Tile(terrain, IsOther: (x + y) % 2 != 0, layout.LiftOf(tile.Position))
        {
            Cliffs = (layout.HasDropAt(tile, TileDirection.W), layout.HasDropAt(tile, TileDirection.N), layout.HasDropAt(tile, TileDirection.E)),
        };
        return tile.TileConfig.TileObjectType switch
        {
            BattleTileObjectType.Mud => plain with { Terrain = terrain with { Pool = mud }, IsPool = true },
            BattleTileObjectType.Bridge => plain with { IsPool = true, Bridge = new("bridge", Zoom: .66f, scenery.Tones) },
            BattleTileObjectType.Ascender => plain with { Stairs = new(layout.Upwards(tile), BoardLayout.Lift) },
            _ when tile.TileConfig is { canBeOccupied: false, doesBlockSight: false } => plain with { IsPool = true },
            _ => plain with { Detail = terrain.DetailAt(x, y) },
        };
    }

    /// A picture of the battlefield's ground, with the position of its lower left corner. Lift is the height of its tile above the lowest ground.
    sealed record Piece(StaticSprite Picture, Vector2 Corner, Vector2 Size, float Lift = 0)
    {
        /// The area that this picture of the battlefield's ground covers on the canvas, whose y axis points down.
        public SKRect Place { get; } = SKRect.Create(Corner.X, -Corner.Y - Size.Y, Size.X, Size.Y);
        public bool? IsBesideHud { get; init; }
        public bool IsPointed { get; set; }
        public Highlight[] Highlights { get; } = new Highlight[2];
    }

    /// The highlight of a tile, which appears and disappears gradually. Shown is the last type that isn't None, Since the time at which it began to change.
    readonly record struct Highlight(BattleTileHighlightType Type, BattleTileHighlightType Shown, double Since)
    {
        /// Continues with the current strength, so that a highlight which is only set anew doesn't flicker.
        public Highlight Change(BattleTileHighlightType type, double now) => type == BattleTileHighlightType.None
            ? new(type, Shown, now - (1 - StrengthAt(now)) * FadeSeconds)
            : new(type, type, now - StrengthAt(now) * FadeSeconds);

        public float StrengthAt(double now)
        {
            var share = (float)Math.Clamp((now - Since) / FadeSeconds, 0, 1);
            return Type == BattleTileHighlightType.None ? 1 - share : share;
        }
    }
}
