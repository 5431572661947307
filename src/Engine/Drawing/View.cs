using SkiaSharp;

namespace Engine.Drawing;

/// How a branch is seen from outside.
readonly record struct View(WorldRect Room, Camera? Camera, SKRect? Clip, ViewTransform? Lens, Occlusion? Occlusion, bool IsSeen, bool IsTouchable)
{
    public static readonly View Plain = new(WorldRect.Empty, null, null, null, null, IsSeen: true, IsTouchable: true);
}

/// A graphic in its place among all others.
readonly record struct Shown(Graphic Graphic, View View);
