using Engine;
using Engine.Typography;
using SkiaSharp;

namespace Game.Widgets.Timers;

/// A countdown with a text before it. Its width depends on both.
public sealed class TextTimer : Component
{
    public required Label LeftLabel { get; init; }
    public required TextTimerVisuals TextTimerVisuals { get; init; }

    /// The width of the timer without the text before the countdown.
    public required float RoomForTime { get; init; }

    public string LeftText
    {
        set
        {
            LeftLabel.Text = value;
            Object.SizeDelta = Object.SizeDelta with { X = LeftLabel.Preferred.X + RoomForTime };
        }
    }

    public SKColor Color
    {
        set
        {
            LeftLabel.Style = LeftLabel.Style with { Color = value };
            TextTimerVisuals.TextColor = value;
        }
    }
}
