/*
 * Draws the ground in square chunks, chosen by what the camera sees. PreloadAround can request
 * pictures before an instance exists. After that, Prepare requests the visible chunks, Draw paints
 * them, and once a short time has passed since the first Draw, each further Draw also requests a
 * ring of chunks around them.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Game.Explore.Land;

/// Draws the visible tiles of the ground. Those around them are rendered in advance.
public sealed class LandGroundRenderer(Camera camera) : Graphic
{
    /// <summary>
    /// 4 tiles of 108 units make 432 units per chunk.
    /// </summary>
    const float Side = GroundChunkPicture.Side * LandPlacementExtensions.Tile;
    const double Moment = .3;

    [Inject] readonly ExploreMapObject map = null!;
    readonly Dictionary<(int, int), GroundChunkPicture> pieces = [];
    /// <summary>
    /// The time of the first Draw, or null before it. The wait keeps the chunks out of sight from
    /// being requested along with the first visible ones.
    /// </summary>
    double? since;

    (int Left, int Bottom, int Right, int Top) VisibleChunks => Between(camera.VisibleBounds.Min, camera.VisibleBounds.Max);

    /// Starts rendering the ground and the props around a position, before the land is loaded.
    public static void PreloadAround(Scene gameScene, ExploreZoneData zone, Vector2 place)
    {
        // The place is in tiles, so (10, 5) becomes (1080, 540). Half the root's size in each
        // direction then covers a view centred there.
        var (middle, reach) = (place * LandPlacementExtensions.Tile, gameScene.Root.Size / 2);
        var (left, bottom, right, top) = Between(middle - reach, middle + reach);
        for (var row = bottom; row <= top; row++)
            for (var column = left; column <= right; column++)
                gameScene.Pictures.Prepare(new GroundChunkPicture(zone.Name, zone.Ground, column, row), new(Side));
        var things = ExploreLandTheme.All[zone.Name].Things.Values.SelectMany(looks => looks).Concat(zone.Objects.Values.Select(one => one.Picture));
        // Objects may have no picture, and a name without a style, such as the empty one for a
        // free tile, has nothing to prepare.
        foreach (var name in things.Distinct())
            if (name is not null && ExplorePropStyle.All.TryGetValue(name, out var style)) gameScene.Pictures.Prepare(style.Picture, style.Picture.Size);
    }

    public override void Prepare(Vector2 size) => Prepare(margin: 0);

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        canvas.Translate(size.X / 2, size.Y / 2);                 // moves the origin from the centre to the land's lower left corner
        var (left, bottom, right, top) = VisibleChunks;
        for (var row = bottom; row <= top; row++)
            for (var column = left; column <= right; column++)
            {
                // Row 0 covers y from 0 to 432 upwards, so on the canvas its upper edge is at
                // -432.
                canvas.Translate(column * Side, -(row + 1) * Side);
                Pictures.Draw(canvas, Piece(column, row), new(Side));
                canvas.Translate(-column * Side, (row + 1) * Side);
            }
        since ??= Loop.UnscaledTime;
        if (Loop.UnscaledTime - since > Moment) Prepare(margin: 1);
    }

    void Prepare(int margin)
    {
        var (left, bottom, right, top) = VisibleChunks;
        for (var row = bottom - margin; row <= top + margin; row++)
            for (var column = left - margin; column <= right + margin; column++) Pictures.Prepare(Piece(column, row), new(Side));
    }

    /// The range of ground tiles that covers this area.
    static (int Left, int Bottom, int Right, int Top) Between(Vector2 from, Vector2 to) =>
        ((int)MathF.Floor(from.X / Side), (int)MathF.Floor(from.Y / Side), (int)MathF.Floor(to.X / Side), (int)MathF.Floor(to.Y / Side));

    /// <summary>
    /// Floor also rounds negative positions down, so the area from x = -100 to 900 gives columns -1
    /// to 2, and chunks left of or below the origin get their own negative keys here.
    /// </summary>
    GroundChunkPicture Piece(int column, int row) =>
        pieces.TryGetValue((column, row), out var known) ? known : pieces[(column, row)] = new(map.Zone.Name, map.Zone.Ground, column, row);
}
