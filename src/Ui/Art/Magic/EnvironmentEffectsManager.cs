using Engine;
using Engine.Particles;
using Game.Stages;

namespace Game.Art.Magic;

/// Weather in front of a scene, under keys by which it can be ended.
public sealed class EnvironmentEffectsManager : Component
{
    static readonly Dictionary<EnvironmentEffectType, EffectPart[]> effectAssets = new()
    {
        [EnvironmentEffectType.Snow] = [Drifting("glow", 0xFFFFFF, 34, new(.08f, .3f)) with { Y = 830, Direction = new(255, 290) }],
        [EnvironmentEffectType.Amber] =
        [
            Drifting("glow", 0xFFA53A, 16, new(.08f, .26f)) with { Y = -830, Direction = new(75, 110), IsLight = true },
            Drifting("spark", 0xFFD27A, 9, new(.2f, .4f)) with { Y = -830, Direction = new(75, 110), IsLight = true },
        ],
    };

    readonly Dictionary<string, SceneObject> effectInstances = [];

    /// Under a key of its own if none is given; a key that is taken keeps what it has.
    public string? LoadEffect(EnvironmentEffectType type, string? key = null)
    {
        if (type == EnvironmentEffectType.None) return null;
        key ??= Guid.NewGuid().ToString();
        if (effectInstances.ContainsKey(key)) return key;
        var effect = effectInstances[key] = new SceneObject(type.ToString());
        foreach (var part in effectAssets[type]) effect.Particles(part);
        Object.Add(effect);
        return key;
    }

    public void UnloadEffect(string key)
    {
        if (effectInstances.Remove(key, out var effect)) effect.Destroy();
    }

    public void UnloadAll()
    {
        foreach (var key in effectInstances.Keys.ToArray()) UnloadEffect(key);
    }

    /// From edge to edge of the stage.
    static EffectPart Drifting(string drawing, Tone tone, float perSecond, Between size) => new()
    {
        Drawing = drawing,
        Tone = tone,
        PerSecond = perSecond,
        Flow = float.PositiveInfinity,
        Width = 1000,
        Speed = new(120, 210),
        Life = new(14, 16),
        Spin = new(-40, 40),
        Size = size,
        Opacity = new((0, 0), (.06f, .9f), (.85f, .9f), (1, 0)),
    };
}
