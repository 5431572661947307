using System.Numerics;
using Game.Art;
using Game.Art.Landscapes;
using Infrastructure.Content;

namespace Game.Empire.Land;

/// The positions and the appearance of everything on the kingdom's map. Coordinates start at the upper left corner.
[Table(File)]
public sealed class KingdomMapConfig
{
    public const string File = "empire/land.json";

    public float Width { get; init; }
    public float Height { get; init; }

    /// The building levels at which a building's appearance changes. Used for all buildings whose look doesn't define its own levels.
    public IReadOnlyList<int> LookFromLevel { get; init; } = [1];
    public IReadOnlyDictionary<EmpireStructureType, Look> Looks { get; init; } = new Dictionary<EmpireStructureType, Look>();

    public IReadOnlyDictionary<string, Place> Slots { get; init; } = new Dictionary<string, Place>();
    public IReadOnlyDictionary<KingdomStructureType, House> Houses { get; init; } = new Dictionary<KingdomStructureType, House>();
    public IReadOnlyDictionary<string, Place> Shrouds { get; init; } = new Dictionary<string, Place>();
    public IReadOnlyList<Way> Roads { get; init; } = [];
    public IReadOnlyList<Walk> Walks { get; init; } = [];
    public IReadOnlyList<Scattered> Flat { get; init; } = [];
    public IReadOnlyList<Scattered> Upright { get; init; } = [];

    /// The plants at both sides of the kingdom's map.
    public IReadOnlyList<Scattered> Country { get; init; } = [];

    /// The plants at both sides of the kingdom's map, ordered from back to front.
    internal IReadOnlyList<PlacedProp> CountryProps => field ??=
    [
        .. from kind in Country from foot in Points(kind.At) orderby foot.Y select new PlacedProp(kind.Prop, foot.X, foot.Y, kind.Zoom, Tones: null),
    ];

    /// Finds the place of a building slot or of a feature's building. Null if it is unknown.
    public Place? PlaceOf(string name) => Slots.GetValueOrDefault(name) ?? Houses.FirstOrDefault(house => $"{house.Key}" == name).Value;

    internal static Vector2[] Points(string corners) => [.. CurvePoint.Parse(corners)
        .Select(curvePoint => new Vector2((float)curvePoint.X, (float)curvePoint.Y))];

    public class Dyeable
    {
        public IReadOnlyDictionary<string, string>? Tones { get; init; }

        /// The colours that replace those in the drawing of an object on the kingdom's map, parsed from Tones. Null if there are none. Always the same
        /// instance, since it is part of the key for cached pictures.
        public IReadOnlyDictionary<string, RgbColor>? PropColors => field ??= Tones?.ToDictionary(tone => tone.Key, tone => RgbColor.Parse(tone.Value));
    }

    public class Place : Dyeable
    {
        public required float X { get; init; }
        public required float Y { get; init; }
        public Vector2 Foot => new(X, Y);

        /// The height of bubbles and progress bars, relative to the building's height. Lower if they would cover another building's name.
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

    /// The pictures of a building, which change with its level. Zoom is their scale, and From contains the level from which each is used, or null for the
    /// usual levels. `Wheel` and `Smoke` contain the position of the mill wheel and of the smoke on each picture.
    public sealed record Look(float Zoom, IReadOnlyList<string> Props, IReadOnlyList<int>? From = null, string Wheel = "", string Smoke = "");

    public sealed record Way(string Corners, float Width);

    /// A path on the kingdom's map for wandering heroes, between the doors of two buildings. MaxFollowers is the number of heroes who can use it at the same
    /// time, or 0 for no limit.
    public sealed record Walk(string From, string To, int MaxFollowers = 0);
}
