using System.Numerics;
using Engine;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Widgets.FloatingLabels;

/// Answers the player with a few words over what was touched: "Unavailable".
public interface IQuickLabelPopper
{
    /// In the middle of the parent, if no place of the world is given.
    void PopQuickLabel(ISceneElement? parent, string text, bool playSound, Vector2? position = null, SKColor? color = null,
        StaticSprite? icon = null, float scale = 1);
}
