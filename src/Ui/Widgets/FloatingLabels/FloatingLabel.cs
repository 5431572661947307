using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Engine.Typography;
using SkiaSharp;

namespace Game.Widgets.FloatingLabels;

/// A word or a number that springs up over somebody, rises and goes.
public sealed class FloatingLabel : Component
{
    public const string FINISH = "Finish";
    const float LongestLine = 600;

    /// Nothing is seen of it any more.
    public event Action? Gone;

    /// Its whole way, which is kept on the stage.
    public required SceneObject content { get; init; }

    /// What moves along it.
    public required Row face { get; init; }
    public required Label textLabel { get; init; }
    public required Label imageTextLabel { get; init; }
    public required Painting image { get; init; }

    /// Under an icon that needs one.
    public required Painting imageGround { get; init; }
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
            var (letters, lines) = (textLabel.Style, textLabel.Preferred.Y);
            var ((min, max), blank) = (content.Bounds, Zoom * (face.Object.Size.Y - lines + letters.LineHeight - letters.Size * 1.1f) / 2);
            return new(min.X, min.Y + blank, max.X, max.Y - blank);
        }
    }

    /// That of the board on which it stands.
    internal float Zoom => content.World.M22;

    public void Load(string text, SKColor color, Still? icon = null, Still? ground = null, string? imageAmount = null, bool isRich = false)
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

    public void FinishAndDestroy() => animator.SetTrigger(FINISH);
    internal void KeepOnStage() => content.ClampToScreenEdges();

    internal void Leave() => Gone?.Invoke();

    protected override void OnDisable() => HiddenAt = Loop.UnscaledTime;

    /// What was hidden is over, and doesn't come back.
    protected override void OnEnable()
    {
        if (HiddenAt < Loop.UnscaledTime) Leave();
    }
}
