using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Engine.Typography;
using Infrastructure.Pools;
using SkiaSharp;

namespace Game.Widgets.FloatingLabels;

/// What has just happened to somebody: springs up over his head, rises and goes back to its pool.
public sealed class FloatingLabel : Component
{
    public const string FINISH = "Finish";
    VududuzGenericPool<FloatingLabel>? floatingLabelPool;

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

    public void Load(VududuzGenericPool<FloatingLabel> pool, string text, SKColor color, Still? icon = null, Still? ground = null, string? imageAmount = null)
    {
        floatingLabelPool = pool;
        textLabel.Text = text;
        textLabel.Style = textLabel.Style with { Color = color };
        imageTextLabel.Text = imageAmount ?? "";
        imageTextLabel.Object.SetActive(imageAmount is not null);
        if (icon is not null) image.Show(icon);
        if (ground is not null) imageGround.Show(ground);
        imageGround.Enabled = ground is not null;
        imageGround.Object.SetActive(icon is not null);
        KeepOnStage();
    }

    public void FinishAndDestroy() => animator.SetTrigger(FINISH);
    public void Despawn() => floatingLabelPool!.Despawn(this);

    void KeepOnStage()
    {
        face.LayOutNow();
        content.SizeDelta = face.Object.Size + new Vector2(0, FloatingLabelWords.Rise);
        content.Position = default;
        content.ClampToScreenEdges();
    }
}
