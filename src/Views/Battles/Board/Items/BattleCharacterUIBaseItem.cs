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

/// A small tile for something that a character has on it. A tap explains it.
public abstract class BattleCharacterUIBaseItem : Component
{
    [Inject] readonly IColorsLibrary colorsLibrary = null!;
    [Inject] readonly IInfoTooltipManager infoTooltipManager = null!;

    public SpriteGraphic bgImage { get; internal set; } = null!;
    public SpriteGraphic icon { get; internal set; } = null!;
    public Label durationLeftText { get; internal set; } = null!;
    public ClickableObject clickableObject { get; internal set; } = null!;

    protected abstract string? IconName { get; }

    /// A name of the library; without one the icon stands alone.
    protected abstract string? BackgroundColor { get; }
    protected virtual int? DurationLeft => null;

    public void RefreshDisplay()
    {
        if (IconName is { } name) icon.ShowIcon(name);
        else icon.Clear();
        if (BackgroundColor is { } color) bgImage.Show(new StatusIconBackground(colorsLibrary.GetColor(color).ToTone()));
        else bgImage.Clear();
        durationLeftText.Enabled = DurationLeft is not null;
        durationLeftText.Text = $"{DurationLeft}";
    }

    /// Null where there is nothing to say.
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
