using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Particles;
using Game.Art.Magic;
using Game.Widgets.Audio;
using Infrastructure.Wiring;

namespace Game.Avatars.Vfx;

/// A visual effect among the characters. When its last particle has disappeared, it is returned to its pool, or destroyed if it has none.
public sealed class VfxInstance : Component, IUpdate
{
    /// The drawing orders for particles behind and in front of all characters.
    public const int Behind = -1000, InFront = 1000;
    const float MAX_POOLED_VFX_LINGER_SECONDS = 6, Forever = 1e6f;
    readonly List<Emitter> emitters = [], hardCut = [];
    BattleVfxPool? pool;
    [Inject] readonly IAudioManager? audio = null;
    double lastMoment;
    bool isInUse;

    public required VfxPoolKey Template { get; init; }
    public required Effect Effect { get; init; }

    /// Changes each time the effect is played, so that callers can detect that the instance is already used elsewhere.
    public int PlayId { get; private set; }

    /// Creates an effect that is hidden and not part of a scene yet.
    public static VfxInstance Create(VfxPoolKey template, BattleVfxPool? pool)
    {
        var root = new SceneObject(template.Name).Hidden();
        var instance = root.Add(new VfxInstance { Template = template, Effect = Effect.All[template.Name], pool = pool });
        var behind = root.Child("Behind").OnCanvas(SortingLayer.Characters, Behind);
        var before = root.Child("Before").OnCanvas(SortingLayer.Characters, InFront);
        foreach (var part in instance.Effect.Parts) instance.Add(part.IsBehind ? behind : before, part.WithGlow(template.Glow));
        return instance;
    }

    public bool IsPlaying(int playId) => isInUse && IsAlive && playId == PlayId;

    public VfxInstance Begin(SceneObject parent)
    {
        parent.Add(Object);
        (Object.Position, Object.Rotation, Object.Scale) = (Vector2.Zero, 0, Vector2.One);
        (isInUse, lastMoment) = (true, double.PositiveInfinity);
        PlayId++;
        Object.SetActive(true);
        if (!Template.Lingers && Object.IsActive && VfxLibrary.FindSound(Effect.Sound) is { } sound) audio?.PlayRawClip(sound);
        return this;
    }

    /// Rotates the effect around a point beside its own position, by an angle in degrees.
    public void TurnAround(Vector2 point, float angle)
    {
        Object.Rotation = angle;
        Object.Position += point - Vector2.Transform(point, Matrix3x2.CreateRotation(float.DegreesToRadians(angle)));
    }

    /// Ends a lingering effect. Permanent parts disappear immediately, moving particles complete their flight.
    public void FadeAway()
    {
        foreach (var emitter in emitters) emitter.Stop(clears: hardCut.Contains(emitter));
        lastMoment = Loop.UnscaledTime + MAX_POOLED_VFX_LINGER_SECONDS;
    }

    public void End()
    {
        isInUse = false;
        Object.SetActive(false);
        if (pool is null) Object.Destroy();
        else pool.Release(this);
    }

    public void Update()
    {
        if (Loop.UnscaledTime >= lastMoment || !emitters.Exists(static emitter => emitter.IsBusy)) End();
    }

    /// Keeps the effect when its parent is destroyed, since it may just have been returned to its pool.
    protected override void OnDestroy() => Object.Detach();

    /// Adds the particles of a part of the effect. If the effect lingers, continuous particles don't stop and single ones stay visible.
    void Add(SceneObject layer, EffectEmitterConfig part)
    {
        var stays = Template.Lingers && part.PerSecond == 0;
        if (Template.Lingers) part = stays ? part with { Life = Forever } : part with { Flow = float.PositiveInfinity };
        emitters.Add(layer.Particles(part));
        if (stays) hardCut.Add(emitters[^1]);
    }
}
