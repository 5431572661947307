using System.Numerics;
using Engine;
using SkiaSharp;

namespace Game.Widgets.FloatingLabels;

/// Positions new labels as close as possible to their characters, without covering other labels, faces or, if possible, neighbouring characters.
sealed class CharacterLabelPlacer(HeroFloatingLabelConfig config) : Component, ILateUpdate
{
    /// The distance between the positions that are tried for a text above a character, and the maximum distances from its initial position, in the units of
    /// the user interface. MaxAside is half a tile, since the text would otherwise seem to belong to the neighbour.
    const int Step = 8, MaxAside = 56, MaxUp = 128, MaxDown = 104;

    /// The distance from the initial position of a text above a character down to the character's head.
    const float ToHead = 36;

    /// The costs by which possible positions of a floating label are compared: for the distance in each direction, and for covering faces, bodies and other
    /// labels.
    const float Aside = .8f, Up = 1 / 35f, Down = 1.2f, Face = .08f, Body = .045f, Label = 1;

    readonly List<FloatingLabel> labels = [];
    readonly List<SKRect> faces = [], bodies = [], taken = [];

    public void Add(FloatingLabel label)
    {
        labels.Remove(label);
        taken.Clear();
        foreach (var other in labels)
            if (other.IsOn) taken.Add(other.Place);
        faces.Clear();
        faces.AddRange(config.Faces());
        bodies.Clear();
        bodies.AddRange(config.Bodies());
        labels.Add(label);

        var (home, zoom, best, least) = (label.Place, label.Zoom, Vector2.Zero, float.MaxValue);
        for (var y = -MaxDown; y <= MaxUp; y += Step)
            for (var x = -MaxAside; x <= MaxAside; x += Step)
            {
                var (delta, place) = (new Vector2(x, y), home);
                place.Offset(x * zoom, y * zoom);
                var hidden = Face * Hidden(faces, place) + Body * Hidden(bodies, place) + Label * Hidden(taken, place);
                var cost = Aside * Math.Abs(x) + (y > 0 ? Up * y : -Down) * y + hidden / (zoom * zoom);
                if (cost < least) (best, least) = (delta, cost);
            }
        label.content.Position += best;
        label.PointAt(-best - new Vector2(0, ToHead));
    }

    /// Keeps the texts that float above characters, such as damage numbers, on the screen while the characters move.
    public void LateUpdate()
    {
        for (var i = labels.Count - 1; i >= 0; i--)
            if (labels[i].IsOn) labels[i].KeepOnStage();
            else labels.RemoveAt(i);
    }

    static float Hidden(List<SKRect> things, SKRect by)
    {
        var sum = 0f;
        foreach (var thing in things)
        {
            var shared = SKRect.Intersect(thing, by);             // empty if the two areas don't overlap
            sum += shared.Width * shared.Height;
        }
        return sum;
    }
}
