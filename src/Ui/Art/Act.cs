using Game.Art.Bodies;

namespace Game.Art;

/// A named animation that the content can refer to. Moment is the time of its best still image. Without a Length, it is repeated.
public sealed record Act(Action<Pose, double> Motion, double Moment, double? Length = null)
{
    /// The length of animations after which the character stays on the ground, such as dying.
    const double ForGood = double.PositiveInfinity;

    /// The animation for a specific figure, since some differ by type of body: birds hover instead of standing, for example.
    public static Act Of(string actor, string name)
    {
        var body = Body.Of(actor);
        return name switch
        {
            "Idle" => new(body.Idle.Motion, 0),
            "Walk" => new(body.Walk.Motion, 0),
            "Attack" => Once(body.Strike),
            "Shoot" => Once(body.Shoot),
            "Cast" => Once(body.Cast),
            "Death" => Once(body.Fall) with { Length = ForGood },
            _ => All[name],
        };

        static Act Once(Stroke stroke) => new(stroke.Motion, stroke.Impact, stroke.Length);
    }

    public static IReadOnlyDictionary<string, Act> All { get; } = new Dictionary<string, Act>
    {
        ["Idle"] = new(Art.FigureMotions.Idle, .4),
        ["Talk"] = new(Art.FigureMotions.Talk, .3),
        ["Walk"] = new(Art.FigureMotions.Walk, .1),
        ["Cheer"] = new(Art.FigureMotions.Cheer, .2),
        ["Present"] = new(Art.FigureMotions.Present, .3),
        ["Sit"] = new(Art.FigureMotions.Sit, 0),
        ["Sleep"] = new(Art.FigureMotions.Sleep, .9),
        ["Reel"] = new(Art.FigureMotions.Reel, .3),
        ["Fly"] = new(Art.FigureMotions.Fly, .2),
        ["Hover"] = new(Art.FigureMotions.Hover, .1),
        ["Bow"] = new(Art.FigureMotions.Bow, .6, 1.5),
        ["Attack"] = new(Art.FigureMotions.Attack, .46, 1),
        ["Cast"] = new(Art.FigureMotions.Cast, .4, 1.05),
        ["Shoot"] = new(Art.FigureMotions.Shoot, .42, .9),
        ["Guard"] = new(Art.FigureMotions.Guard, .2, .6),
        ["Hit"] = new(Art.FigureMotions.Hit, .25, 1),
        ["Breath"] = new(Art.FigureMotions.Breath, .7, 1.2),
        ["Swipe"] = new(Art.FigureMotions.Swipe, .5, .95),
        ["Pounce"] = new(Art.FigureMotions.Pounce, .44, .66),
        ["Slam"] = new(Art.FigureMotions.Slam, .62, 1.25),
        ["Death"] = new(Art.FigureMotions.Death, .7, ForGood),
        ["Sink"] = new(Art.FigureMotions.Sink, .7, ForGood),
        ["Drop"] = new(Art.FigureMotions.Drop, .7, ForGood),
        ["Rise"] = new(Art.FigureMotions.Rise, .3, .7),
    };
}
