using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;

namespace Game.Heroes.Upgrades;

/// Compares a value before and after an upgrade. The new value appears with an animation.
public abstract class UpgradeComparisonRow : Component, IUpdate
{
    public const float Width = 540, Height = 64;

    const float EntrySeconds = .3f;

    readonly Label statNameText, baseValueText, upgradedValueText;
    float entry = 1;
    bool isEntering;

    protected UpgradeComparisonRow(ISceneElement parent)
    {
        var row = parent.ListRow(Height).Center(Width, Height);
        Sign = row.Icon("up", 46).Left(x: 10, y: 2);
        statNameText = row.Text("", TextStyles.Body(25)).Aligned(Align.Start).AutoSize(14).Left(180, 52, x: 64, y: 2);
        baseValueText = row.Text("", TextStyles.Strong(28)).Aligned(Align.End).AutoSize(18).Left(110, 52, x: 246, y: 2);
        row.Icon("arrow", 24).Center(x: 106, y: 2).Mirrored();
        upgradedValueText = row.Text("", TextStyles.Strong(28)).AutoSize(18).Center(110, 52, x: 176, y: 2);
        row.Object.Add(this);
    }

    protected SpriteGraphic Sign { get; }

    public void AnimateStats() => (entry, isEntering) = (0, true);

    public void SkipAnimationToEnd() => Enter(1);

    public void Update()
    {
        if (isEntering) Enter(Math.Min(1, entry + (float)Loop.UnscaledDelta / EntrySeconds));
    }

    /// Sets the texts that compare a character's level or one of his stats before and after an upgrade. The new value is hidden until its animation starts.
    protected void Show(string name, string before, string after, bool isBetter)
    {
        (statNameText.Text, baseValueText.Text, upgradedValueText.Text) = (name, before, after);
        upgradedValueText.Style = upgradedValueText.Style with { Color = isBetter ? Palette.Better : Palette.Worse };
        isEntering = false;
        upgradedValueText.Hidden();
    }

    void Enter(float part)
    {
        (entry, isEntering) = (part, part < 1);
        upgradedValueText.Object.SetActive(true);
        upgradedValueText.Object.Scale = new(1 + (1 - part) * (1 - part));
    }
}
