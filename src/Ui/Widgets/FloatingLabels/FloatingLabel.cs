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

/// A word or a number that springs up over somebody, rises and goes.
public sealed class FloatingLabel : Component
{
    public const string FINISH = "Finish";
    const float LongestLine = 600;

    /// Nothing is seen of it any more.
    public event Action? BecameInvisible;

    /// Its whole way, which is kept on the stage.
    public required SceneObject content { get; init; }

    /// What moves along it.
    public required Row face { get; init; }

    /// Seen as soon as it knows where to point.
    public required SpriteGraphic tip { get; init; }
    public required Label textLabel { get; init; }
    public required Label imageTextLabel { get; init; }
    public required SpriteGraphic image { get; init; }

    /// Under an icon that needs one.
    public required SpriteGraphic imageGround { get; init; }
    public required Animator animator { get; init; }

    /// When it went out of sight with what it hangs on.
    internal double? HiddenAt { get; set; }

    /// So far it goes up while it is read.
    public required float Rise { get; init; }

    /// All that its letters cover of the world on their way. Y grows upwards, so "Top" is the lower edge.
    internal SKRect Place
    {
        get
        {
            var ((min, max), blank) = (content.Bounds, Zoom * Blank);
            return new(min.X, min.Y + blank, max.X, max.Y - blank);
        }
    }

    /// Above its letters, and below them.
    float Blank => (face.Object.Size.Y - textLabel.Preferred.Y + textLabel.Style.LineHeight - textLabel.Style.Size * 1.1f) / 2;

    /// That of the board on which it stands.
    internal float Zoom => content.World.M22;

    public void Load(string text, SKColor color, StaticSprite? icon = null, StaticSprite? ground = null, string? imageAmount = null, bool isRich = false)
    {
        if (isRich) textLabel.RichText = text;
        else textLabel.Text = text;
        textLabel.Style = textLabel.Style with { Color = color };
        textLabel.Wraps = textLabel.Preferred.X > LongestLine;
        textLabel.Object.SizeDelta = new(LongestLine, 0);
        imageTextLabel.Text = imageAmount ?? "";
        imageTextLabel.Object.SetActive(imageAmount is not null);
        if (icon is not null) image.Show(icon);
        if (ground is not null) imageGround.Show(ground);
        imageGround.Enabled = ground is not null;
        imageGround.Object.SetActive(icon is not null);
        face.LayOutNow();
        content.SizeDelta = face.Object.Size + new Vector2(0, Rise);
        content.Position = default;
        KeepOnStage();
    }

    /// At a place seen from the middle of its lower edge: from the nearest point of its letters. What lies on its own hero needs no tip,
    /// and what stands beside him points aside, since above him may be somebody else.
    internal void PointAt(Vector2 place)
    {
        var (size, inset) = (face.Object.Size, tip.Object.Size.X / 2);
        var isBeside = place.Y > size.Y / 2;
        if (isBeside) place.Y = size.Y / 2;
        var (side, low) = (Math.Max(size.X / 2 - (isBeside ? inset / 2 : inset), 0), Blank + inset / 2);
        var from = Vector2.Clamp(place, new(-side, low), new(side, Math.Max(size.Y - Blank - inset, low)));
        var way = place - from;
        tip.Show(new LabelPointer(textLabel.Style.Color));
        tip.Bottom(x: from.X, y: from.Y).Turned(float.RadiansToDegrees(MathF.Atan2(way.X, -way.Y))).Object.Pivot = new(.5f, 1);
        tip.Object.SetActive(way != Vector2.Zero && textLabel.PlainText != "");
    }

    public void FinishAndDestroy() => animator.SetTrigger(FINISH);
    internal void KeepOnStage() => content.ClampToScreenEdges();

    internal void Leave() => BecameInvisible?.Invoke();

    protected override void OnDisable() => HiddenAt = Loop.UnscaledTime;

    /// What was hidden is over, and doesn't come back.
    protected override void OnEnable()
    {
        if (HiddenAt < Loop.UnscaledTime) Leave();
    }
}
