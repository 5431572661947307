using System.Numerics;
using Game.Art;
using Game.Art.Landscapes;
using Infrastructure.Content;

namespace Game.Empire.Land;

/// Where everything stands in the kingdom, and how it looks. Points count from the upper left corner of the land.
[Table(File)]
public sealed class KingdomMapConfig
{
    public const string File = "empire/land.json";

    public float Width { get; init; }
    public float Height { get; init; }

    /// A building changes its look at these levels, unless its look has some of its own.
    public IReadOnlyList<int> LookFromLevel { get; init; } = [1];
    public IReadOnlyDictionary<EmpireStructureType, Look> Looks { get; init; } = new Dictionary<EmpireStructureType, Look>();

    public IReadOnlyDictionary<string, Place> Slots { get; init; } = new Dictionary<string, Place>();
    public IReadOnlyDictionary<KingdomStructureType, House> Houses { get; init; } = new Dictionary<KingdomStructureType, House>();
    public IReadOnlyDictionary<string, Place> Shrouds { get; init; } = new Dictionary<string, Place>();
    public IReadOnlyList<Way> Roads { get; init; } = [];
    public IReadOnlyList<Walk> Walks { get; init; } = [];
    public IReadOnlyList<Scattered> Flat { get; init; } = [];
    public IReadOnlyList<Scattered> Upright { get; init; } = [];

    /// What grows at both sides of the kingdom, where nobody walks.
    public IReadOnlyList<Scattered> Country { get; init; } = [];

    /// The same, from far to near.
    internal IReadOnlyList<PlacedProp> CountryProps => field ??=
    [
        .. from kind in Country from foot in Points(kind.At) orderby foot.Y select new PlacedProp(kind.Prop, foot.X, foot.Y, kind.Zoom, Tones: null),
    ];

    /// Of a slot or of a feature's house.
    public Place? PlaceOf(string name) => Slots.GetValueOrDefault(name) ?? Houses.FirstOrDefault(house => $"{house.Key}" == name).Value;

    internal static Vector2[] Points(string corners) => [.. CurvePoint.Parse(corners)
        .Select(curvePoint => new Vector2((float)curvePoint.X, (float)curvePoint.Y))];

    public class Dyeable
    {
        public IReadOnlyDictionary<string, string>? Tones { get; init; }

        /// Always the same one: pictures are told apart by it.
        public IReadOnlyDictionary<string, Tone>? Dyes => field ??= Tones?.ToDictionary(tone => tone.Key, tone => Tone.Parse(tone.Value));
    }

    public class Place : Dyeable
    {
        public required float X { get; init; }
        public required float Y { get; init; }
        public Vector2 Foot => new(X, Y);

        /// The part of its height at which bubbles point and its work is told: lower where they would hide the name of the house behind.
        public float BubblesAt { get; init; } = .86f;
    }

    public sealed class House : Place
    {
        public required string Prop { get; init; }
        public required float Zoom { get; init; }
    }

    public sealed class Scattered : Dyeable
    {
        public required string Prop { get; init; }
        public required float Zoom { get; init; }
        public required string At { get; init; }
    }

    /// A prop for each look; the wheel's hub and the chimney's mouth have a point for each, in the units of the drawing.
    public sealed record Look(float Zoom, IReadOnlyList<string> Props, IReadOnlyList<int>? From = null, string Wheel = "", string Smoke = "");

    public sealed record Way(string Corners, float Width);

    /// With no followers named, any number may walk it.
    public sealed record Walk(string From, string To, int MaxFollowers = 0);
}
