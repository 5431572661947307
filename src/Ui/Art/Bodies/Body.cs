/*
 * Chooses which motions a character's figure uses. Of looks up the figure by name, recognises its
 * skeleton by the bones it has and returns one of the shared bodies; a name without a figure gets
 * the human one. Lengths and impacts repeat times built into the motions, such as Slam's hit at
 * .62, so both must change together.
 */
namespace Game.Art.Bodies;

/// The animations for all figures with the same skeleton.
public sealed record Body(LoopedMotion Walk, Stroke Strike, Stroke Fall)
{
    const float Giant = 180;
    /// <summary>
    /// Static fields are initialized in the order of the text, so these strokes must stay above the
    /// bodies that use them, and human and beast above those derived from them.
    /// </summary>
    static readonly Stroke cast = new(FigureMotions.Cast, 1.05f, .5f), death = new(FigureMotions.Death, .9f, .6f), drop = new(FigureMotions.Drop, .7f, .4f);

    static readonly Body human = new(new(FigureMotions.Walk, .62f), new(FigureMotions.Attack, .9f, .42f), death)
    {
        Shoot = new(FigureMotions.Shoot, .9f, .46f),
        Cast = cast
    };
    static readonly Body giant = new(human.Walk, new(FigureMotions.Slam, 1.25f, .62f), death);
    static readonly Body beast = new(new(FigureMotions.Trot, .56f), new(FigureMotions.Pounce, .66f, .44f), new(FigureMotions.Sink, .7f, .5f));
    static readonly Body rider = human with { Walk = beast.Walk };
    static readonly Body crawler = beast with { Walk = new(FigureMotions.Scuttle, .4f) };
    static readonly Body engine = new(new(FigureMotions.Idle, 1.8f), new(FigureMotions.Fire, 1.5f, .6f), drop);
    static readonly Body bird = new(new(FigureMotions.Hover, .5f), new(FigureMotions.Dive, .76f, .44f), drop) { Idle = new(FigureMotions.Hover, .5f) };

    static readonly Body dragon = new(new(FigureMotions.Fly, .8f), new(FigureMotions.Swipe, .95f, .5f), death)
    {
        Shoot = new(FigureMotions.Breath, 1.2f, .5f),
        Cast = new(FigureMotions.Breath, 1.2f, .5f),
    };

    public LoopedMotion Idle { get; init; } = new(FigureMotions.Idle, 1.8f);
    public LoopedMotion Fly { get; init; } = new(FigureMotions.Fly, .8f);
    /// <summary>
    /// Defaults to the strike, so a giant slams when it shoots. A copy made by "with" keeps the
    /// copied value, even if it replaces Strike.
    /// </summary>
    public Stroke Shoot { get; init; } = Strike;
    public Stroke Cast { get; init; } = Strike;

    public static Body Of(string name) => Art.Cast.Has(name) ? Of(Art.Cast.Figure(name)) : human;

    static Body Of(SkeletalFigure figure)
    {
        bool Has(string bone) => figure.Bones.Any(other => other.Name == bone);
        // The first match wins. Beasts can have a jaw as well, since Pounce moves one, so legBB is
        // tested before the dragon's jaw.
        if (Has("wheelF")) return engine;
        if (Has("thigh")) return rider;
        if (Has("leg0") || Has("legX0")) return crawler;
        if (Has("legBB")) return beast;
        if (Has("jaw")) return dragon;
        if (Has("wingF") && !Has("legF")) return bird;
        return figure.Height >= Giant ? giant : human;
    }
}
