/*
 * Builds the particle emitters for the weather over the map, each registered under a template
 * name. Two shared configurations hold the defaults; an effect copies one, changes a few values if
 * it needs to, and passes it to Drift, which places it on the root and once more at either side.
 */
using Engine;
using Engine.Building;
using Engine.Particles;
using Game.Art;
using Game.Art.Magic;

namespace Game.Empire.Land;

/// The weather effects of the kingdom. Seasons refer to them by name.
public static class SeasonalWeatherEffects
{
    static readonly EffectEmitterConfig falling = new()
    {
        Drawing = "leaf",
        PerSecond = 9,
        Flow = float.PositiveInfinity,
        Width = 1440,
        Height = 2930,
        Life = new(7, 10),
        Speed = new(40, 80),
        Direction = new(235, 285),
        Angle = new(0, 360),
        Spin = new(-90, 90),
        Size = new(.6f, 1),
        Opacity = new((0, 0), (.1f, 1), (.85f, 1), (1, 0)),
    };

    /// <summary>
    /// Must stay below falling: static fields are initialised in textual order, and this one copies
    /// the other.
    /// </summary>
    static readonly EffectEmitterConfig drifting = falling with { Drawing = "glow", Angle = default, Spin = default };

    [TemplateBuilder("Blossoms")]
    public static Emitter Blossoms(SceneObject root) => root.Drift(falling with { Tone = 0xFFB3CC });

    [TemplateBuilder("Fireflies")]
    public static Emitter Fireflies(SceneObject root) => root.Drift(drifting with
    {
        Tone = 0xFFE27A,
        IsLight = true,
        Speed = new(5, 25),
        Direction = new(0, 360),
        Size = new(.15f, .35f),
        Opacity = new((0, 0), (.2f, 1), (.4f, .3f), (.6f, 1), (.8f, .3f), (1, 0)),
    });

    [TemplateBuilder("FallingLeaves")]
    public static Emitter FallingLeaves(SceneObject root) => root.Drift(falling);

    [TemplateBuilder("Snowfall")]
    public static Emitter Snowfall(SceneObject root) => root.Drift(drifting with { Tone = RgbColor.White, PerSecond = 24, Size = new(.1f, .32f) });

    /// Covers the map and, for wide windows, the landscape at both sides of it.
    static Emitter Drift(this SceneObject root, EffectEmitterConfig part)
    {
        root.Fill();
        // The copies stand one Width to the left and right, so at 1440 the three areas join to
        // 4320 units. Each emits at the full PerSecond rate, and the caller gets only the middle
        // emitter.
        foreach (var side in new[] { -1, 1 }) root.Child("Beside").Fill().Move(x: side * part.Width).Particles(part).Fill();
        return root.Particles(part);
    }
}
