/*
 * Keeps one scene object per running weather effect, filed under its key. LoadEffect looks up the
 * emitters of the type, puts them into a new object and adds that to this component's own object.
 * UnloadEffect and UnloadAll destroy such objects again and free their keys.
 */
using Engine;
using Game.Stages;

namespace Game.Art.Magic;

/// Shows weather effects in front of a scene. Each has a key by which it can be removed.
public sealed class EnvironmentEffectsManager : Component
{
    /// <summary>
    /// The base from which the other emitters here are derived using `with`, so a change also
    /// reaches those that don't override the value. At 16 per second and lives of 5 to 8 seconds,
    /// 80 to 128 flakes exist at a time.
    /// </summary>
    static readonly EffectEmitterConfig snow = new()
    {
        Drawing = "glow",
        Tone = RgbColor.White,
        PerSecond = 16,
        Flow = float.PositiveInfinity,
        Width = 1000,
        Height = 1700,
        Life = new(5, 8),
        Speed = new(90, 190),
        Direction = new(250, 285),
        Size = new(.1f, .3f),
        Opacity = new((0, 0), (.12f, .9f), (.85f, .9f), (1, 0)),
    };

    static readonly EffectEmitterConfig embers = snow with { Tone = 0xFFA53A, PerSecond = 9, Direction = new(70, 110), Size = new(.08f, .24f), IsLight = true };

    /// <summary>
    /// Must stay below snow and embers, since static fields are initialized in textual order. A
    /// type without an entry makes LoadEffect throw, except None. Streaks lie along their path
    /// because Direction and Angle differ by 180 degrees, as in 258 and 78 for rain.
    /// </summary>
    static readonly Dictionary<EnvironmentEffectType, EffectEmitterConfig[]> effectAssets = new()
    {
        [EnvironmentEffectType.Snow] = [snow, snow with { Tone = 0x9CC2F2 }],
        [EnvironmentEffectType.Amber] = [embers, embers with { Drawing = "spark", Tone = 0xFFD27A, PerSecond = 5, Size = new(.2f, .4f), Spin = new(-90, 90) }],
        [EnvironmentEffectType.Rain] =
        [
            snow with
            {
                Drawing = "streak",
                Tone = null,
                PerSecond = 170,
                Life = new(.4f, .6f),
                Speed = new(1100, 1400),
                Direction = 258,
                Angle = 78,
                Size = new(.4f, .8f),
                Opacity = new((0, 0), (.2f, .75f), (.8f, .75f), (1, 0)),
            },
        ],
        [EnvironmentEffectType.Sand] =
        [
            snow with { Tone = 0xFFE9B0, PerSecond = 34, Life = new(2, 3), Speed = new(220, 420), Direction = new(176, 190), Size = new(.06f, .18f) },
            snow with
            {
                Drawing = "streak",
                Tone = null,
                Tint = new(0xFF, 0xEC, 0xC0),
                PerSecond = 16,
                Life = new(.8f, 1.4f),
                Speed = new(420, 640),
                Direction = 183,
                Angle = 3,
                Size = new(.6f, 1.3f),
                Opacity = new((0, 0), (.3f, .8f), (1, 0)),
            },
        ],
        [EnvironmentEffectType.Fog] =
        [
            snow with
            {
                Drawing = "mist",
                Tone = null,
                PerSecond = .8f,
                Life = new(11, 15),
                Speed = new(12, 34),
                Direction = new(-8, 8),
                Size = new(2, 3.6f),
                Opacity = new((0, 0), (.3f, .8f), (.7f, .8f), (1, 0)),
            },
        ],
        [EnvironmentEffectType.Spores] =
        [
            snow with
            {
                Tone = 0xE79BFF,
                PerSecond = 7,
                Speed = new(8, 34),
                Direction = new(40, 140),
                Size = new(.1f, .3f),
                Opacity = new((0, 0), (.2f, 1), (.4f, .35f), (.6f, 1), (.8f, .35f), (1, 0)),
                IsLight = true,
            },
        ],
    };

    readonly Dictionary<string, SceneObject> effectInstances = [];

    /// Starts a weather effect, such as snow, and returns the key with which it can be ended. Without a key, creates one. If the key is already in use, the
    /// existing effect is kept. Null if the type is None.
    public string? LoadEffect(EnvironmentEffectType type, string? key = null)
    {
        if (type == EnvironmentEffectType.None) return null;
        key ??= Guid.NewGuid().ToString();
        // The type isn't compared: loading Rain under a key that already shows Snow leaves the
        // snow. To switch, unload the key first.
        if (effectInstances.ContainsKey(key)) return key;
        // Each emitter is set back by the longest life of its particles, 8 seconds for snow and 15
        // for fog.
        var effect = effectInstances[key] = new SceneObject(type.ToString());
        // Starts in the past, so that particles are already everywhere.
        foreach (var part in effectAssets[type]) effect.Particles(part with { Delay = -part.Life.To });
        Object.Add(effect);
        return key;
    }

    /// <summary>
    /// An unknown key is ignored, so unloading twice does no harm. The null that LoadEffect returns
    /// for None must not be passed, since a dictionary throws on it.
    /// </summary>
    public void UnloadEffect(string key)
    {
        if (effectInstances.Remove(key, out var effect)) effect.Destroy();
    }

    public void UnloadAll()
    {
        // Walks over a copy of the keys, because UnloadEffect removes entries meanwhile.
        foreach (var key in effectInstances.Keys.ToArray()) UnloadEffect(key);
    }
}
