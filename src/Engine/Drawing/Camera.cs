using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// Shows the object to which it belongs, with all of that object's children, so that the camera's position is in the middle of the stage. Other objects
/// aren't affected. Points of the stage count from its upper left corner.
public sealed class Camera : Component, IUpdate
{
    const float ShakesPerSecond = 4;
    float? size;
    CameraShake? cameraShake;

    public Vector2 Position { get; set; }

    /// Half the height of the area that the camera shows, in world units. Without a value, half the stage's height.
    public float Size
    {
        get => size ?? StageSize.Y / 2;
        set => size = value;
    }

    public bool IsShaking => cameraShake is not null;

    /// The lower left and upper right corner of the area that the camera shows.
    public (Vector2 Min, Vector2 Max) VisibleBounds
    {
        get
        {
            var (first, last) = this.WindowBounds;
            return (ToWorld(new(first.X, last.Y)), ToWorld(new(last.X, first.Y)));
        }
    }

    Vector2 StageSize => Object.Top.Size;
    float Zoom => StageSize.Y / 2 / Size;
    Vector2 Middle => Position + (cameraShake?.Offset ?? default);

    public Vector2 ToPoint(Vector2 world) => StageSize / 2 + (world - Middle) * Zoom * new Vector2(1, -1);
    public Vector2 ToWorld(Vector2 point) => Middle + (point - StageSize / 2) / Zoom * new Vector2(1, -1);

    /// Camera shake with this strength in world units. It rises and falls within these seconds; roughness is its speed.
    public void Shake(float strength, float roughness, float rise, float fall) => cameraShake = new(strength, roughness, rise, fall);

    public void Update()
    {
        if (cameraShake?.Advance(Loop.Delta) == false) cameraShake = null;
    }

    /// The transformation from the stage to what the camera shows.
    internal SKMatrix View
    {
        get
        {
            var origin = ToPoint(Vector2.Zero) - StageSize / 2 * Zoom;
            return new(Zoom, 0, origin.X, 0, Zoom, origin.Y, 0, 0, 1);
        }
    }

    sealed class CameraShake(float strength, float roughness, float rise, float fall)
    {
        float time;

        public Vector2 Offset
        {
            get
            {
                var force = strength * Math.Min(time < rise ? time / rise : 1, (rise + fall - time) / fall);
                var phase = time * roughness * ShakesPerSecond;
                return force * new Vector2(MathF.Sin(phase * 1.3f), MathF.Cos(phase));
            }
        }

        public bool Advance(float seconds) => (time += seconds) < rise + fall;
    }
}
