using System.Numerics;
using Engine.Drawing;
using Game.Art;
using Game.Art.Landscapes;
using SkiaSharp;

namespace Game.Campaign.Lands;

/// The background of an episode map: the sea with all islands.
public sealed record EpisodeMapBackground(int Episode, EpisodeMapLayout Road) : StaticSprite, IMovingScenery
{
    public override float Margin => 0;
    public override bool IsOpaque => true;
    public override bool LoadsAsynchronously => true;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var episodeLandConfig = EpisodeLandConfig.Of(Episode);
        episodeLandConfig.DrawSea(canvas, 0, size.Y);
        for (var left = Road.Wing % LandscapePicture.DrawnWidth - LandscapePicture.DrawnWidth; left < size.X; left += LandscapePicture.DrawnWidth)
        {
            canvas.Save();
            canvas.Translate(left, 0);
            EpisodeLandPainter.DrawWaves(canvas, size with { X = LandscapePicture.DrawnWidth }, episodeLandConfig.Foam);
            canvas.Restore();
        }
        EpisodeLandPainter.DrawDusk(canvas, size);
        for (var island = episodeLandConfig.Islands.Length - 1; island >= 0; island--)
        {
            canvas.Save();
            canvas.Translate(Road.PlaceOf(episodeLandConfig, island).X, Road.PlaceOf(episodeLandConfig, island).Y);
            canvas.Scale(Road.Zoom);
            episodeLandConfig.DrawGround(canvas, island);
            foreach (var prop in episodeLandConfig.PropsOn(island)) (prop with { IsWithoutMovingParts = true }).Draw(canvas);
            canvas.Restore();
        }
        episodeLandConfig.DrawProps(canvas, Road.FloatingProps(episodeLandConfig));
    }

    public IEnumerable<PlacedProp> PropsIn(Vector2 size)
    {
        var episodeLandConfig = EpisodeLandConfig.Of(Episode);
        return from island in Enumerable.Range(0, episodeLandConfig.Islands.Length)
               let place = Road.PlaceOf(episodeLandConfig, island)
               from prop in episodeLandConfig.PropsOn(island)
               select prop with { X = place.X + Road.Zoom * prop.X, Y = place.Y + Road.Zoom * prop.Y, Zoom = Road.Zoom * prop.Zoom };
    }
}
