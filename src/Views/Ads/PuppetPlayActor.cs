using Engine;
using Game.Art;
using Game.Art.Magic;
using Game.Avatars.Vfx;
using Game.Widgets.Audio;
using Infrastructure.Wiring;

namespace Game.Ads;

/// An actor in an advertisement, which is a short puppet play. Faces the centre of the stage, or the direction in which it walks.
public sealed class PuppetPlayActor : Component, IUpdate
{
    const float Pace = 260;
    [Inject] readonly IAudioManager? audio = null;
    float? goal;

    public required Actor actor { get; set; }
    public required SceneObject body { get; init; }
    public required SceneObject behind { get; init; }
    public required SceneObject front { get; init; }
    public required float Height { get; init; }

    /// The horizontal position of the actor in an advertisement's puppet play, relative to the centre of its stage.
    public float X => Object.Position.X;

    public void Do(string motion)
    {
        var act = Act.Of(actor.Name, motion);
        if (act.Length is { } length) actor.PlayOnce(act.Motion, length);
        else actor.Play(act.Motion);
    }

    /// Replaces this actor of an animated advertisement by an object, for example when he is transformed. `thing` is the object's name.
    public void Become(string thing)
    {
        actor.Object.Destroy();
        actor = body.Actor(Cast.Thing(thing), Height);
    }

    public void GoTo(float x)
    {
        goal = x;
        Look(x - X);
        Do("Walk");
    }

    public void Show(string effect)
    {
        front.Effect(effect, Height, behind);
        if (VfxLibrary.FindSound(Effect.All[effect].Sound) is { } sound) audio?.PlayRawClip(sound);
    }

    public void Update()
    {
        if (goal is not { } end) return;
        var (distance, step) = (end - X, Pace * Loop.UnscaledDelta);
        Object.Position += new System.Numerics.Vector2(Math.Clamp(distance, -step, step), 0);
        if (Math.Abs(distance) > step) return;
        goal = null;
        Do("Idle");
    }

    protected override void OnCreate()
    {
        Look(-X);
        Do("Idle");
    }

    void Look(float distance) => body.Scale = new(distance < 0 ? -1 : 1, 1);
}
