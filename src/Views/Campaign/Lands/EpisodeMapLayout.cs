using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Layout;
using Game.Art;
using Game.Art.Landscapes;
using SkiaSharp;

namespace Game.Campaign.Lands;

/// The positions of the islands on an episode map, from its upper left corner. In upright windows, the map scrolls vertically; in wide ones, all islands are
/// visible at once. Zoom is the size of the islands, and HasBarsAside is true if a column of controls covers the map's right side.
public sealed record EpisodeMapLayout(Vector2 Size, float Zoom, bool IsWide, bool HasBarsAside)
{
    const float WideFrom = 1000, Height = 1600, ZoomShare = .00069f, MinZoom = .8f, MaxZoom = 1.35f;

    /// The positions of the islands and of floating props on the map of a campaign episode, in wide windows. They are shares of the map's size.
    static readonly Vector2[]
        between = [new(.15f, .69f), new(.5f, .675f), new(.84f, .69f), new(.83f, .4f), new(.52f, .41f), new(.21f, .405f)],
        beside = [new(.14f, .83f), new(.4f, .8f), new(.635f, .7f), new(.84f, .43f), new(.6f, .36f), new(.27f, .38f)],
        seaBetween = [new(.34f, .57f), new(.67f, .55f), new(.07f, .93f), new(.12f, .2f), new(.92f, .24f), new(.93f, .92f)],
        seaBeside = [new(.27f, .67f), new(.5f, .56f), new(.06f, .62f), new(.53f, .95f), new(.46f, .13f), new(.95f, .68f), new(.8f, .66f), new(.1f, .2f),
            new(.26f, .96f), new(.66f, .13f)];

    public static EpisodeMapLayout Upright { get; } = new(new(LandscapePicture.DrawnWidth, Height), Zoom: 1, IsWide: false, HasBarsAside: false);

    public static EpisodeMapLayout In(ISceneElement parent)
    {
        var (window, unit) = (parent.WindowSize, parent.StageSize.X / LandscapePicture.DrawnWidth);
        return window.X < WideFrom
            ? Upright with { Size = new(window.X / unit, Height) }
            : new(window / unit, Math.Clamp(window.X * ZoomShare, MinZoom, MaxZoom) / unit, IsWide: true, SidePanelLayout.CoveredBy(parent) > 0);
    }

    /// The horizontal offset of pictures that were drawn for upright windows.
    public float Wing => (Size.X - LandscapePicture.DrawnWidth) / 2;

    public Vector2 PlaceOf(EpisodeLandConfig land, int island) => !IsWide
        ? new(Wing + land.Islands[island].X, land.Islands[island].Y)
        : (HasBarsAside ? beside : between)[island] * Size;

    public IEnumerable<Stand> FloatingProps(EpisodeLandConfig land)
    {
        Stand[] things = [.. land.Afloat.Select(Stand.Parse)];
        if (!IsWide) return things.Select(thing => thing with { X = thing.X + Wing });
        return (HasBarsAside ? seaBeside : seaBetween)
            .Select((place, number) => things[number % things.Length] with { X = place.X * Size.X, Y = place.Y * Size.Y });
    }

    /// The areas of all props on the islands, which hide the path between the stages.
    public IReadOnlyList<SKRect> PropBounds(EpisodeLandConfig land) =>
    [
        .. from island in Enumerable.Range(0, land.Islands.Length)
           from prop in land.Islands[island].Props.Select(Stand.Parse)
           let bounds = DrawingLibrary.Prop(prop.Name).Bounds
           let foot = PlaceOf(land, island) + Zoom * new Vector2(prop.X, prop.Y)
           let size = Zoom * prop.Size
           select new SKRect(foot.X + size * bounds.Left, foot.Y + size * bounds.Top, foot.X + size * bounds.Right, foot.Y + size * bounds.Bottom),
    ];

    /// The positions of the stages: two on each of six islands, or other numbers evenly distributed along the same path.
    public Vector2[] StagePositions(EpisodeLandConfig land, int stages)
    {
        Vector2[] places = [.. Enumerable.Range(0, land.Islands.Length).Select(island => PlaceOf(land, island))];
        Vector2[] path = [.. places.SelectMany((place, island) => SeatsOn(island).Select(seat => place + seat * Zoom))];
        return [.. Enumerable.Range(0, stages).Select(stage => At(stages == 1 ? path.Length - 1 : stage * (path.Length - 1f) / (stages - 1)))];

        Vector2 At(float step) => Vector2.Lerp(path[(int)step], path[(int)MathF.Ceiling(step)], step % 1);

        /// The positions of the two stages on an island of the campaign's episode map. The first one is on the side of the previous island.
        Vector2[] SeatsOn(int island)
        {
            var shore = island > 0 ? Math.Sign(places[island - 1].X - places[island].X) : Math.Sign(places[1].X - places[0].X) * (IsWide ? -1 : 1);
            return island < places.Length - 1 ? [new(56 * shore, 16), new(-54 * shore, -8)] : [new(118 * shore, 22), new(-8 * shore, 30)];
        }
    }
}
