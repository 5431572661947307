using System.Numerics;
using Engine.Drawing;
using Game.Art.Landscapes;
using SkiaSharp;

namespace Game.Campaign.Lands;

/// The background of an episode map: the sea with all islands.
public sealed record EpisodeMapBackground(int Episode, EpisodeMapLayout Road) : StaticSprite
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
            episodeLandConfig.DrawIsland(canvas, island);
            canvas.Restore();
        }
        episodeLandConfig.DrawProps(canvas, Road.FloatingProps(episodeLandConfig));
    }
}
