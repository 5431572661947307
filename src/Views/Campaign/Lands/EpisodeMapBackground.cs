/*
 * Paints an episode's sea, islands and floating props, either still or at a given moment. Both
 * ways of drawing end in the private Draw, where a null moment means the still picture.
 * MovingAreas uses the same PlaceOf matrix as the drawing, so the reported areas match the painted
 * props.
 */
using System.Numerics;
using Engine.Drawing;
using Game.Art.Landscapes;
using SkiaSharp;

namespace Game.Campaign.Lands;

/// The background of an episode map: the sea with all islands.
public sealed record EpisodeMapBackground(int Episode, EpisodeMapLayout Road) : StaticSprite, IMovingScenery
{
    public override float Margin => 0;
    public override bool IsOpaque => true;
    public override bool LoadsAsynchronously => true;

    public override void Draw(SKCanvas canvas, Vector2 size) => Draw(canvas, size, moment: null);
    void IMovingScenery.Draw(SKCanvas canvas, Vector2 size, float moment) => Draw(canvas, size, moment);

    public IEnumerable<SKRect> MovingAreas(Vector2 size)
    {
        var land = EpisodeLandConfig.Of(Episode);
        // Props report areas relative to their island's centre; MapRect converts them to picture
        // coordinates.
        return Enumerable.Range(0, land.Islands.Length).SelectMany(island => land.PropsOn(island).SelectMany(prop => prop.MovingAreas())
            .Select(PlaceOf(land, island).MapRect));
    }

    void Draw(SKCanvas canvas, Vector2 size, float? moment)
    {
        var episodeLandConfig = EpisodeLandConfig.Of(Episode);
        episodeLandConfig.DrawSea(canvas, 0, size.Y);
        // Strips of waves start left of the edge and stay aligned with Wing. If DrawnWidth is 720
        // and the picture 1200 wide, Wing is 240 and strips start at -480, 240 and 960.
        for (var left = Road.Wing % LandscapePicture.DrawnWidth - LandscapePicture.DrawnWidth; left < size.X; left += LandscapePicture.DrawnWidth)
        {
            canvas.Save();
            canvas.Translate(left, 0);
            EpisodeLandPainter.DrawWaves(canvas, size with { X = LandscapePicture.DrawnWidth }, episodeLandConfig.Foam);
            canvas.Restore();
        }
        // Comes before the islands so that only the sea is shaded.
        EpisodeLandPainter.DrawDusk(canvas, size);
        for (var island = episodeLandConfig.Islands.Length - 1; island >= 0; island--)
        {
            canvas.Save();
            canvas.Concat(PlaceOf(episodeLandConfig, island));
            episodeLandConfig.DrawGround(canvas, island);
            foreach (var prop in episodeLandConfig.PropsOn(island)) (prop with { Moment = moment }).Draw(canvas);
            canvas.Restore();
        }
        episodeLandConfig.DrawProps(canvas, Road.FloatingProps(episodeLandConfig));
    }

    /// <summary>
    /// Scales around the island's centre, then moves it: at zoom 1.2 and place (300, 500), the
    /// point (10, 0) lands at (312, 500).
    /// </summary>
    SKMatrix PlaceOf(EpisodeLandConfig land, int island)
        => SKMatrix.CreateScaleTranslation(Road.Zoom, Road.Zoom, Road.PlaceOf(land, island).X, Road.PlaceOf(land, island).Y);
}
