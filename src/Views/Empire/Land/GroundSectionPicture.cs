using System.Numerics;
using Engine.Drawing;
using Game.Art.Landscapes;
using Infrastructure.Content;
using SkiaSharp;

namespace Game.Empire.Land;

/// A tile of the ground: sky, hills, water and roads. Tiles allow drawing only the visible part. `Coarse` is the factor by which the resolution is reduced.
sealed record GroundSectionPicture(KingdomMapConfig Land, Vector2 Corner, float Coarse = 1) : StaticSprite
{
    static readonly Lazy<Layer[]> ground = new(() => ContentFileReader.Read<Layer[]>("empire/ground.json"));

    internal static IEnumerable<River> Rivers => ground.Value.OfType<River>();

    /// The distance by which trees and other objects on the kingdom's map can extend beyond their position. Objects that stand this close to a tile of the
    /// ground are drawn on it, too.
    const float PropRoom = 120;

    /// The tiles of the kingdom's ground overlap, so that there are no gaps between them at any zoom.
    public override float Margin => 4;
    public override bool LoadsAsynchronously => true;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        canvas.Scale(1 / Coarse);
        canvas.Translate(-Corner.X, -Corner.Y);
        foreach (var layer in ground.Value) (layer is River river ? river with { IsWithoutGlints = true } : layer).Draw(canvas);
        new Roads([.. Land.Roads.Select(road => new RoadConfig(road.Corners, road.Width))]).Draw(canvas);
        var near = SKRect.Inflate(SKRect.Create(Corner.X, Corner.Y, size.X * Coarse, size.Y * Coarse), PropRoom, PropRoom);
        foreach (var prop in Land.CountryProps)
            if (near.Contains(prop.X, prop.Y)) prop.Draw(canvas);
    }
}
