using Engine;
using Engine.Drawing;

namespace Game.Kit;

/// Lets a picture come and go. All that blink at one speed do it in step.
public sealed class GraphicBlink(Graphic graphic) : Component, IUpdate
{
    public float minAlpha { get; init; }
    public float maxAlpha { get; init; } = 1;

    /// How much of its sight it gains or loses in a second.
    public float speed { get; init; } = 1;

    public void Update()
    {
        var range = maxAlpha - minAlpha;
        var way = Loop.UnscaledTime * speed % (2 * range);
        graphic.Tint = graphic.Tint.WithAlpha((byte)(255 * (minAlpha + Math.Min(way, 2 * range - way))));
    }
}
