using Engine;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Tooltips;
using Game.StaticData.Colors;
using Game.Widgets.Presses;
using Infrastructure.Wiring;

namespace Game.Battles.Board.Items;

/// A small icon for something that affects a character, such as a status. A click explains it.
public abstract class BattleCharacterUIBaseItem : Component
{
    [Inject] readonly IColorsLibrary colorsLibrary = null!;
    [Inject] readonly IInfoTooltipManager infoTooltipManager = null!;

    public SpriteGraphic bgImage { get; internal set; } = null!;
    public SpriteGraphic icon { get; internal set; } = null!;
    public Label durationLeftText { get; internal set; } = null!;
    public ClickableObject clickableObject { get; internal set; } = null!;

    protected abstract string? IconName { get; }

    /// The name of the colour behind the icon, in the colours library. Null for no background.
    protected abstract string? BackgroundColor { get; }
    protected virtual bool IsHarm => false;
    protected virtual int? DurationLeft => null;

    public void RefreshDisplay()
    {
        if (IconName is { } name) icon.Show(new IconPicture(name, IsHarm: IsHarm));
        else icon.Clear();
        if (BackgroundColor is { } color) bgImage.Show(new StatusIconBackground(colorsLibrary.GetColor(color).ToRgbColor()));
        else bgImage.Clear();
        durationLeftText.Enabled = DurationLeft is not null;
        durationLeftText.Text = $"{DurationLeft}";
    }

    /// Creates the tooltip that explains this small icon, which shows a status or another effect on a character. Null if there is nothing to explain.
    protected abstract InfoTooltipProperties? CreateTooltip();

    protected override void OnEnable()
    {
        ListenWhileOn(() => clickableObject.onObjectClicked += OnHandleClicked, () => clickableObject.onObjectClicked -= OnHandleClicked);
    }

    void OnHandleClicked(SceneObject clicked)
    {
        if (CreateTooltip() is { } tooltip) infoTooltipManager.ShowTooltipUsingPayload(new(Object, tooltip));
    }
}
