using Game.Art.Bodies;

namespace Game.Art;

/// A motion by the name that tables give it. It is shown well in one moment, and goes round unless it has a length.
public sealed record Act(Action<Pose, double> Motion, double Moment, double? Length = null)
{
    /// Who has fallen stays down.
    const double ForGood = double.PositiveInfinity;

    /// As whoever it is does it: birds hover where others stand, and beasts leap where others strike.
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
        ["Idle"] = new(Art.Motion.Idle, .4),
        ["Talk"] = new(Art.Motion.Talk, .3),
        ["Walk"] = new(Art.Motion.Walk, .1),
        ["Cheer"] = new(Art.Motion.Cheer, .2),
        ["Present"] = new(Art.Motion.Present, .3),
        ["Sit"] = new(Art.Motion.Sit, 0),
        ["Sleep"] = new(Art.Motion.Sleep, .9),
        ["Reel"] = new(Art.Motion.Reel, .3),
        ["Fly"] = new(Art.Motion.Fly, .2),
        ["Hover"] = new(Art.Motion.Hover, .1),
        ["Bow"] = new(Art.Motion.Bow, .6, 1.5),
        ["Attack"] = new(Art.Motion.Attack, .46, 1),
        ["Cast"] = new(Art.Motion.Cast, .4, 1.05),
        ["Shoot"] = new(Art.Motion.Shoot, .42, .9),
        ["Guard"] = new(Art.Motion.Guard, .2, .6),
        ["Hit"] = new(Art.Motion.Hit, .25, 1),
        ["Breath"] = new(Art.Motion.Breath, .7, 1.2),
        ["Swipe"] = new(Art.Motion.Swipe, .5, .95),
        ["Pounce"] = new(Art.Motion.Pounce, .44, .66),
        ["Slam"] = new(Art.Motion.Slam, .62, 1.25),
        ["Death"] = new(Art.Motion.Death, .7, ForGood),
        ["Sink"] = new(Art.Motion.Sink, .5, ForGood),
        ["Drop"] = new(Art.Motion.Drop, .42, ForGood),
        ["Rise"] = new(Art.Motion.Rise, .3, .7),
    };
}
