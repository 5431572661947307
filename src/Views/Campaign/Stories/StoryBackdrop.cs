using System.Numerics;
using Engine.Drawing;
using Game.Art.Landscapes;
using Game.Campaign.Lands;
using SkiaSharp;

namespace Game.Campaign.Stories;

/// The background of a story: the coast of an episode's land. Without props it shows the boss's island from a distance. Side is -1 or 1 for the pictures
/// beside it in wide windows.
public sealed record StoryBackdrop(int Episode, string[]? Props, int Side = 0) : StaticSprite
{
    public static readonly Vector2 Size = new(840, 1600);

    const float Horizon = 690;
    const string Hills =
        "-900,720! -760,600 -610,650 -450,575 -300,640 -130,610 0,600 170,640 300,560 "
            + "450,660 600,620 760,570 900,640 1060,590 1240,650 1400,585 1560,630 1740,720!";

    public override float Margin => 0;
    public override bool IsOpaque => true;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var episodeLandConfig = EpisodeLandConfig.Of(Episode);
        canvas.Translate(-Side * size.X, 0);
        var haze = episodeLandConfig.Foam.Light(.3);
        new GradientLayer(0, Horizon, [episodeLandConfig.Sea[0].Dark(.5), episodeLandConfig.Sea[1].Mix(haze, .35), haze], [0, .6f, 1], null).Draw(canvas);
        var (x, y) = Props is null ? (470, 672) : (610, 470);          // behind a title, the sun rises between the hills
        new Art.Landscapes.Light(x, y, 260, [0xFFFBE0, 0xFFF3C0, haze, haze], [0, .22f, .24f, 1], [1, .95f, .5f, 0]).Draw(canvas);
        new Shape(Hills, episodeLandConfig.Sea[1].Mix(haze, .45), episodeLandConfig.Sea[1].Mix(haze, .7)).Draw(canvas);
        episodeLandConfig.DrawSea(canvas, Horizon, size.Y);

        canvas.Save();
        canvas.Translate(size.X / 2, 1000);
        canvas.Scale(Props is null ? 1.5f : 2.3f);
        if (Props is null) episodeLandConfig.DrawIsland(canvas, episodeLandConfig.Islands.Length - 1);
        else episodeLandConfig.DrawGround(canvas, episodeLandConfig.Islands.Length - 1);
        canvas.Restore();
        episodeLandConfig.DrawProps(canvas, (Props ?? []).Select(Stand.Parse));
        EpisodeLandPainter.DrawDusk(canvas, size);
    }
}
