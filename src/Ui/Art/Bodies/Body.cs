namespace Game.Art.Bodies;

/// How figures with the same bones move.
public sealed record Body(Gait Walk, Stroke Strike, Stroke Fall)
{
    const float Giant = 180;
    static readonly Stroke cast = new(Motion.Cast, 1.05f, .5f), death = new(Motion.Death, .9f, .6f), drop = new(Motion.Drop, .5f, .4f);

    static readonly Body human = new(new(Motion.Walk, .62f), new(Motion.Attack, .9f, .42f), death) { Shoot = new(Motion.Shoot, .9f, .46f), Cast = cast };
    static readonly Body giant = new(human.Walk, new(Motion.Slam, 1.25f, .62f), death);
    static readonly Body beast = new(new(Motion.Trot, .56f), new(Motion.Pounce, .66f, .44f), new(Motion.Sink, .6f, .5f));
    static readonly Body rider = human with { Walk = beast.Walk };
    static readonly Body crawler = beast with { Walk = new(Motion.Scuttle, .4f) };
    static readonly Body engine = new(new(Motion.Idle, 1.8f), new(Motion.Fire, 1.5f, .6f), drop);
    static readonly Body bird = new(new(Motion.Hover, .5f), new(Motion.Dive, .76f, .44f), drop) { Idle = new(Motion.Hover, .5f) };

    static readonly Body dragon = new(new(Motion.Fly, .8f), new(Motion.Swipe, .95f, .5f), death)
    {
        Shoot = new(Motion.Breath, 1.2f, .5f),
        Cast = new(Motion.Breath, 1.2f, .5f),
    };

    public Gait Idle { get; init; } = new(Motion.Idle, 1.8f);
    public Gait Fly { get; init; } = new(Motion.Fly, .8f);
    public Stroke Shoot { get; init; } = Strike;
    public Stroke Cast { get; init; } = Strike;

    public static Body Of(string name) => Art.Cast.Has(name) ? Of(Art.Cast.Figure(name)) : human;

    static Body Of(Figure figure)
    {
        bool Has(string bone) => figure.Bones.Any(other => other.Name == bone);
        if (Has("wheelF")) return engine;
        if (Has("thigh")) return rider;
        if (Has("leg0") || Has("legX0")) return crawler;
        if (Has("legBB")) return beast;
        if (Has("jaw")) return dragon;
        if (Has("wingF") && !Has("legF")) return bird;
        return figure.Height >= Giant ? giant : human;
    }
}
