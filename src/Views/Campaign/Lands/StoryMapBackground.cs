using System.Numerics;
using Engine.Drawing;
using Game.Art;
using Game.Art.Landscapes;
using SkiaSharp;

namespace Game.Campaign.Lands;

/// The background of the story map: the sea, the path between the episodes, and grey mist over the episodes after number OpenLands. Chart contains the
/// positions of the episodes. Side is -1 or 1 for the open sea at the left or right.
sealed record StoryMapBackground(int OpenLands, StoryMapLayout Chart, int Side = 0) : StaticSprite
{
    /// The colour of the sea. Plain, so that no edge is visible beyond the map.
    public static readonly RgbColor Deep = 0x2BA3D4;

    static readonly RgbColor mist = 0xA9B4CC, pale = 0xBCD6EA, foam = 0xC9FBF5;

    /// Decorations on the open sea of the story map, for its western and its eastern side.
    static readonly PlacedProp[] west = [new("rock", 640, 250, .6f, null), new("ship", 460, 560, .34f, null),
        new("rock", 700, 905, .7f, null), new("rock", 745, 925, .5f, null), new("ship", 610, 1290, .3f, null)];
    static readonly PlacedProp[] east = [new("ship", 260, 300, .3f, null, IsMirrored: true), new("rock", 130, 640, .7f, null),
        new("rock", 175, 655, .45f, null), new("ship", 330, 1010, .36f, null, IsMirrored: true), new("rock", 190, 1380, .6f, null)];

    public override float Margin => 0;
    public override bool IsOpaque => true;
    public override bool LoadsAsynchronously => true;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        canvas.DrawColor(Deep);
        if (Side != 0)
        {
            EpisodeLandPainter.DrawWaves(canvas, size, foam);
            foreach (var prop in Side < 0 ? west : east) prop.Draw(canvas);
            return;
        }
        (int Episode, Vector2 Place)[] lands = [.. EpisodeLandConfig.All.Select(land => (land.Episode, Chart.PlaceOf(land)))];
        foreach (var (episode, place) in lands)
        {
            var waters = episode <= OpenLands ? EpisodeLandConfig.Of(episode).Sea[1] : mist;
            new Art.Landscapes.Light(place.X, place.Y, 185 * Chart.Zoom, [waters, waters, waters], [0, .55f, 1], [1, .85f, 0]).Draw(canvas);
        }
        EpisodeLandPainter.DrawWaves(canvas, size, foam);
        foreach (var (from, to) in lands.Zip(lands.Skip(1))) DrawPath(canvas, from.Place, to.Place, isOpen: to.Episode <= OpenLands);
        if (Chart.Covered == 0) return;
        canvas.Translate(size.X - Chart.Covered, 0);
        east[0].Draw(canvas);                                     // the other decorations would be hidden by an episode or the panel
    }

    /// Draws the path between two episodes. Between two rows, it curves towards the edge.
    void DrawPath(SKCanvas canvas, Vector2 from, Vector2 to, bool isOpen)
    {
        var (middle, isSteep) = ((from + to) / 2 + new Vector2(0, 30), Math.Abs(to.X - from.X) < 100);
        if (isSteep) middle.X += Math.Sign(from.X - (Chart.Size.X - Chart.Covered) / 2) * 95;
        else if (from.Y - to.Y > 200) middle = new(float.Lerp(from.X, to.X, .85f), float.Lerp(from.Y, to.Y, .35f));
        var path = VectorPath.Curve(FormattableString.Invariant($"{from.X},{from.Y} {middle.X},{middle.Y} {to.X},{to.Y}"));
        canvas.Line(path.Move(0, 3), 11, new RgbColor(0x0F3F66).Alpha(.35), .7f, 19);
        canvas.Line(path, 9, isOpen ? RgbColor.White : pale.Alpha(.75), .7f, 19);
    }
}
