using System.Numerics;
using Engine;
using SkiaSharp;

namespace Game.Widgets.FloatingLabels;

/// Finds a place for each new label, as near above its hero as can be, where it hides no other label, no face and, if there is room aside, no neighbour.
sealed class FloatingLabelLayout(HeroFloatingLabelConfig config) : Component, ILateUpdate
{
    /// How far it may go, in steps: at most half a tile aside, or it would seem to be the neighbour's.
    const int Step = 8, MostAside = 56, MostUp = 128, MostDown = 104;

    /// From where it begins to the head below.
    const float ToHead = 36;

    /// What a way costs, and to hide so much of a face, of a body or of a label. A little higher does no harm, but above the next head it would be that one's.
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
        for (var y = -MostDown; y <= MostUp; y += Step)
            for (var x = -MostAside; x <= MostAside; x += Step)
            {
                var (way, place) = (new Vector2(x, y), home);
                place.Offset(x * zoom, y * zoom);
                var hidden = Face * Hidden(faces, place) + Body * Hidden(bodies, place) + Label * Hidden(taken, place);
                var cost = Aside * Math.Abs(x) + (y > 0 ? Up * y : -Down) * y + hidden / (zoom * zoom);
                if (cost < least) (best, least) = (way, cost);
            }
        label.content.Position += best;
        label.PointAt(-best - new Vector2(0, ToHead));
    }

    /// Whoever they belong to may walk on while they are read.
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
            var shared = SKRect.Intersect(thing, by);             // empty where they don't meet
            sum += shared.Width * shared.Height;
        }
        return sum;
    }
}
