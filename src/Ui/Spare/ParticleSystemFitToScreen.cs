using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Particles;

namespace Game.Spare;

/// Extends a particle effect to the whole window. The density of particles stays the same. An emitter with a height of 0 is placed along an edge.
public sealed class ParticleSystemFitToScreen(ParticleEmitterConfig spray, Func<ParticleEmitterConfig, Emitter> emitter) : Component, ILayout
{
    public enum EdgeAlignmentType { Top = 0, Bottom = 1 }

    SceneObject? particles;
    Vector2 fittedSize;

    public EdgeAlignmentType edgeAlignmentType { get; init; }

    /// The distance by which a particle effect that fills the window extends beyond its edges.
    public EdgeInsets offsets { get; init; }

    public void LayOut()
    {
        var (first, last) = this.WindowBounds;
        var (one, other) = (this.WorldAt(first), this.WorldAt(last));
        var min = Vector2.Min(one, other) - new Vector2(offsets.Left, offsets.Bottom);
        var max = Vector2.Max(one, other) + new Vector2(offsets.Right, offsets.Top);
        if (spray.Height == 0) min.Y = max.Y = edgeAlignmentType == EdgeAlignmentType.Top ? max.Y : min.Y;
        if (last != fittedSize) Spread(max - min);
        fittedSize = last;
        particles!.WorldPosition = (min + max) / 2;
    }

    void Spread(Vector2 room)
    {
        var more = room.X / spray.Width * (spray.Height == 0 ? 1 : room.Y / spray.Height);
        particles?.Destroy();
        particles = Object.Child("Particles");
        particles.Add(emitter(spray with { Width = room.X, Height = room.Y, PerSecond = spray.PerSecond * more }));
    }
}
