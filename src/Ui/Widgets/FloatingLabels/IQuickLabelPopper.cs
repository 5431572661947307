using System.Numerics;
using Engine;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Widgets.FloatingLabels;

/// Shows short messages where the player has clicked, such as "Unavailable".
public interface IQuickLabelPopper
{
    /// Shows a short message. `position` is in world coordinates. Without it, the message appears at the centre of the parent.
    void PopQuickLabel(ISceneElement? parent, string text, bool playSound, Vector2? position = null, SKColor? color = null,
        StaticSprite? icon = null, float scale = 1);
}
