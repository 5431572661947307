using SkiaSharp;

namespace Engine.Drawing;

/// The state that a branch inherits from its parents: position, camera, clipping, visibility.
readonly record struct View(TransformedRect Room, Camera? Camera, SKRect? Clip, SubtreeRenderTransform? Lens, Occlusion? Occlusion,
    bool IsSeen, bool IsTouchable)
{
    public static readonly View Plain = new(TransformedRect.Empty, null, null, null, null, IsSeen: true, IsTouchable: true);
}

/// A graphic and the view it is drawn with.
readonly record struct Shown(Graphic Graphic, View View);
