using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Campaign.Lands;

/// The island of an episode's boss, which represents the episode on the story map.
sealed record EpisodeIslandPicture(int Episode) : StaticSprite
{
    public static readonly Vector2 Size = new(440, 330);

    /// The distance from the centre of this picture, which shows a campaign episode as an island, down to the centre of the island.
    public const float Sunk = 45;

    public override float Margin => 60;
    public override bool LoadsAsynchronously => true;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var episodeLandConfig = EpisodeLandConfig.Of(Episode);
        canvas.Translate(size.X / 2, size.Y / 2 + Sunk);
        episodeLandConfig.DrawIsland(canvas, episodeLandConfig.Islands.Length - 1);
    }
}
