using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Kit;
using Game.Widgets.Audio;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Game.Rewards;

/// A reward that appears where it was collected, and disappears after a few seconds.
public sealed class QuickRewardCell : RewardCell
{
    public const float DESTROY_TIME = 3;
    const float Size = 100, Rise = 70, FadeSeconds = .4f;

    [Inject] readonly AudioManager? audio = null;

    Vector2 start;
    float age;

    /// A text before the amount of the reward.
    public string amountPrefix { get; init; } = "";

    /// Shows a reward above all screens. The position is relative to the parent's centre.
    public static QuickRewardCell LoadQuickReward(PlayerReward reward, ISceneElement parent,
        Vector2 position = default, bool isAnimated = false, float scale = 1, string amountPrefix = "")
    {
        var cell = Create(parent, position, scale, amountPrefix);
        cell.LoadReward(reward, new() { animated = isAnimated, allowProgressBar = true });
        if (reward.amount < 0) cell.Face.Amount.Style = cell.Face.Amount.Style with { Color = SKColors.Red };
        cell.audio?.PlayEffectForRewardType(RewardType.gold);
        return cell;
    }

    /// Creates an empty cell. Call SetLabelState to fill it.
    public static QuickRewardCell Create(ISceneElement parent, Vector2 position = default, float scale = 1, string amountPrefix = "")
    {
        var root = new SceneObject(nameof(QuickRewardCell)).Center(Size, Size, position.X, position.Y).Free();
        root.Add(new Canvas { Layer = SortingLayer.UITopFeedback, IsUnclipped = true });
        root.Scale = new(scale);
        var face = new RewardCellVisuals(root, Size);
        var cell = root.Add(new QuickRewardCell { Face = face, amountPrefix = amountPrefix, AnimationDuration = 0, start = position });
        cell.AlphaGroup.BlocksTouches = false;
        face.Body.Pops();
        parent.Object.Add(root);
        return cell;
    }

    /// Shows a short text in the cell instead of a reward, with an image above it or without one.
    public void SetLabelState(StaticSprite? sprite, SKColor color, string text)
    {
        Face.ShowBackground(null);
        if (sprite is null) Face.Icon.Clear();
        else Face.ShowPicture(sprite, fillsCell: false);
        Face.Amount.Aligned(Align.Middle, sprite is null ? Align.Middle : Align.End).Fill(sides: -2 * Size, ends: -6);
        (Face.Amount.Text, Face.Amount.Style) = (text, TextStyles.Number(28) with { Color = color });
    }

    public void TriggerVFX() => PlayPremiumRewardVfx();

    public override void Update()
    {
        base.Update();
        age += Loop.UnscaledDelta;
        Object.Position = start + new Vector2(0, Rise * (1 - MathF.Exp(-2 * age)));
        AlphaGroup.Alpha = Math.Clamp((DESTROY_TIME - age) / FadeSeconds, 0, 1);
        if (age >= DESTROY_TIME) Object.Destroy();
    }

    protected override void SetAmountText(string text) => base.SetAmountText(text == "" ? "" : amountPrefix + text);

    /// Destroys the reward when its screen is hidden, so that it doesn't appear again when the screen is reopened.
    protected override void OnDisable() => Object.Destroy();
}
