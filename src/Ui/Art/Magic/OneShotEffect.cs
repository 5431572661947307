using Engine;

namespace Game.Art.Magic;

/// Goes when its last particle has gone.
public sealed class OneShotEffect(Effect effect) : Component, IUpdate
{
    double end;

    public Effect Effect => effect;

    public void Update()
    {
        if (Loop.Time > end) Object.Destroy();
    }

    protected override void OnStart() => end = Loop.Time + effect.Length;
}
