using Engine;

namespace Game.Art.Magic;

/// Destroys the object when all particles of the effect have disappeared.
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
