using System.Numerics;
using Game.Art;
using Game.Art.Landscapes;
using SkiaSharp;

namespace Game.Campaign.Lands;

/// Draws the parts of an episode's land: for the story map, for the map of the episode, and for the background of its story.
static class EpisodeLandPainter
{
    const int Corners = 13;

    extension(EpisodeLandConfig episodeLandConfig)
    {
        public void DrawSea(SKCanvas canvas, float top, float bottom) => new GradientLayer(top, bottom, episodeLandConfig.Sea, [0, .4f, 1], null).Draw(canvas);

        /// Draws the ground of one of the islands on which an episode's stages stand, with its centre at the origin. `island` is its index in the episode.
        public void DrawGround(SKCanvas canvas, int island)
        {
            var shore = VectorPath.Blob(episodeLandConfig.Coast(island, inset: 0)).Move(0, episodeLandConfig.Cliff * .8);
            canvas.Line(shore, 34, episodeLandConfig.Foam.Alpha(.35));
            canvas.Line(shore, 15, episodeLandConfig.Foam.Light(.4).Alpha(.75));
            new Plateau(episodeLandConfig.Coast(island, inset: 0), episodeLandConfig.Rim, episodeLandConfig.Earth, episodeLandConfig.Cliff).Draw(canvas);
            new Plateau(episodeLandConfig.Coast(island, inset: 22), episodeLandConfig.Top, episodeLandConfig.Earth, 10).Draw(canvas);
        }

        public void DrawIsland(SKCanvas canvas, int island)
        {
            episodeLandConfig.DrawGround(canvas, island);
            foreach (var prop in episodeLandConfig.PropsOn(island)) prop.Draw(canvas);
        }

        public void DrawProps(SKCanvas canvas, IEnumerable<Stand> props)
        {
            foreach (var prop in episodeLandConfig.Place(props)) prop.Draw(canvas);
        }

        /// The objects on an island from back to front, in relation to its centre.
        public IEnumerable<PlacedProp> PropsOn(int island) => episodeLandConfig.Place(episodeLandConfig.Islands[island].Props.Select(Stand.Parse));

        IEnumerable<PlacedProp> Place(IEnumerable<Stand> props) => props.OrderBy(prop => prop.Y)
            .Select(prop => new PlacedProp(prop.Name, prop.X, prop.Y, prop.Size, episodeLandConfig.Tones, IsMirrored: prop.IsMirrored));

        /// The corners of an island on the campaign map as text, slightly different for each island. `inset` makes the outline smaller than the island.
        string Coast(int island, float inset)
        {
            var (episodeIslandConfig, random) = (episodeLandConfig.Islands[island], new Random(episodeLandConfig.Episode * 31 + island));
            return string.Join(' ', Enumerable.Range(0, Corners).Select(corner =>
            {
                var (sin, cos) = Math.SinCos(Math.Tau * (corner + random.NextDouble() * .4) / Corners);
                var reach = (.94 + random.NextDouble() * .12) / Math.Pow(Math.Pow(Math.Abs(cos), 2.5) + Math.Pow(Math.Abs(sin), 2.5), 1 / 2.5);
                var (x, y) = (cos * reach * (episodeIslandConfig.Width / 2 - inset * 1.2), sin * reach * (episodeIslandConfig.Height / 2 - inset * .85));
                return FormattableString.Invariant($"{x:0.#},{y:0.#}{(episodeLandConfig.IsRugged ? "!" : "")}");
            }));
        }
    }

    /// Draws the waves on the sea of a map, evenly distributed and always at the same positions.
    public static void DrawWaves(SKCanvas canvas, Vector2 size, RgbColor foam)
    {
        const float Gap = 52, GoldenRatio = .618f;
        var wave = VectorPath.Data("M0 0C6 -6 12 -6 19 0C25 6 31 6 37 0C44 -6 50 -6 56 0");
        for (var row = 4; row < size.Y / Gap; row++) canvas.Line(wave.Move(row * GoldenRatio % 1 * (size.X - 56), row * Gap), 4, foam.Alpha(.55));
    }

    /// Draws the shades at the upper and lower edge of a picture that make texts readable.
    public static void DrawDusk(SKCanvas canvas, Vector2 size) =>
        new GradientLayer(0, size.Y, [0x1E1A52, 0x1E1A52, 0x1E1A52, 0x1E1A52], [0, .17f, .85f, 1], [.8f, 0, 0, .75f]).Draw(canvas);
}
