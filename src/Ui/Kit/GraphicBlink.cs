using Engine;
using Engine.Drawing;

namespace Game.Kit;

/// Fades a graphic in and out periodically. All instances with the same speed are synchronized.
public sealed class GraphicBlink(Graphic graphic) : Component, IUpdate
{
    public float minAlpha { get; init; }
    public float maxAlpha { get; init; } = 1;

    /// The change of the opacity per second.
    public float speed { get; init; } = 1;

    public void Update()
    {
        var range = maxAlpha - minAlpha;
        var way = Loop.UnscaledTime * speed % (2 * range);
        graphic.Tint = graphic.Tint.WithAlpha((byte)(255 * (minAlpha + Math.Min(way, 2 * range - way))));
    }
}
