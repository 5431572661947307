using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Engine.Typography;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Widgets.FloatingLabels;

/// A text that appears above a character, rises and disappears.
public sealed class FloatingLabel : Component
{
    public const string FINISH = "Finish";
    const float LongestLine = 600;

    /// Raised when the text above a character has disappeared.
    public event Action? BecameInvisible;

    /// The area in which the text above a character moves. It covers the whole path of the text, so that the text never leaves the screen.
    public required SceneObject content { get; init; }

    /// The row with the label's texts and icon. Animations move it within `content`.
    public required Row face { get; init; }

    /// The small arrow that points from the label to the character. Hidden until PointAt is called.
    public required SpriteGraphic tip { get; init; }
    public required Label textLabel { get; init; }
    public required Label imageTextLabel { get; init; }
    public required SpriteGraphic image { get; init; }

    /// The background of the label's icon, if the icon needs one.
    public required SpriteGraphic imageBackground { get; init; }
    public required Animator animator { get; init; }

    /// The time at which the label was hidden together with its parent, in seconds by FrameLoop.UnscaledTime. Null if it wasn't hidden.
    internal double? HiddenAt { get; set; }

    /// The distance by which the text above a character rises before it disappears.
    public required float Rise { get; init; }

    /// The area that this text above a character covers during its movement, in world coordinates. Y increases upwards, so "Top" is the lower edge.
    internal SKRect Place
    {
        get
        {
            var ((min, max), blank) = (content.Bounds, Zoom * VerticalMargin);
            return new(min.X, min.Y + blank, max.X, max.Y - blank);
        }
    }

    /// The empty space above and below the letters of the label.
    float VerticalMargin => (face.Object.Size.Y - textLabel.Preferred.Y + textLabel.Style.LineHeight - textLabel.Style.Size * 1.1f) / 2;

    /// The scale at which the label is displayed, for example while the battlefield is enlarged.
    internal float Zoom => content.World.M22;

    public void Load(string text, SKColor color, StaticSprite? icon = null, StaticSprite? background = null, string? imageAmount = null, bool isRich = false)
    {
        if (isRich) textLabel.RichText = text;
        else textLabel.Text = text;
        textLabel.Style = textLabel.Style with { Color = color };
        textLabel.Wraps = textLabel.Preferred.X > LongestLine;
        textLabel.Object.SizeDelta = new(LongestLine, 0);
        imageTextLabel.Text = imageAmount ?? "";
        imageTextLabel.Object.SetActive(imageAmount is not null);
        if (icon is not null) image.Show(icon);
        if (background is not null) imageBackground.Show(background);
        imageBackground.Enabled = background is not null;
        imageBackground.Object.SetActive(icon is not null);
        face.LayOutNow();
        content.SizeDelta = face.Object.Size + new Vector2(0, Rise);
        content.Position = default;
        KeepOnStage();
    }

    /// Points at a position, given in relation to the centre of the label's lower edge. The pointer starts at the nearest point of the text. If the label
    /// covers the position, there is no pointer; if the character is beside the label, it points sideways.
    internal void PointAt(Vector2 place)
    {
        var (size, inset) = (face.Object.Size, tip.Object.Size.X / 2);
        var isBeside = place.Y > size.Y / 2;
        if (isBeside) place.Y = size.Y / 2;
        var (side, low) = (Math.Max(size.X / 2 - (isBeside ? inset / 2 : inset), 0), VerticalMargin + inset / 2);
        var from = Vector2.Clamp(place, new(-side, low), new(side, Math.Max(size.Y - VerticalMargin - inset, low)));
        var delta = place - from;
        tip.Show(new LabelPointer(textLabel.Style.Color));
        tip.Bottom(x: from.X, y: from.Y).Rotated(float.RadiansToDegrees(MathF.Atan2(delta.X, -delta.Y))).Object.Pivot = new(.5f, 1);
        tip.Object.SetActive(delta != Vector2.Zero && textLabel.PlainText != "");
    }

    public void FinishAndDestroy() => animator.SetTrigger(FINISH);
    internal void KeepOnStage() => content.ClampToScreenEdges();

    internal void Leave() => BecameInvisible?.Invoke();

    protected override void OnDisable() => HiddenAt = Loop.UnscaledTime;

    /// Removes a floating text, such as a damage number, that was hidden together with its parent. Otherwise, it would appear again when the parent is shown.
    protected override void OnEnable()
    {
        if (HiddenAt < Loop.UnscaledTime) Leave();
    }
}
