using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Battles;
using Game.Kit;
using Game.Widgets.Toggles;

namespace Game.Completion.Actions;

/// The buttons before and after a battle. Their functions are defined by the view model.
public sealed class CompletionScreenBottomActionsView : Component
{
    IBattleStageFlowBottomActionsViewModel? viewModel;
    Action? onCloseClicked;
    CancellationTokenSource? shown;

    public required ButtonPack leftButtonPack { get; init; }
    public required ButtonPack centerButtonPack { get; init; }
    public required ButtonPack rightButtonPack { get; init; }
    public required AutoBattleToggleButtonView autoBattleButton { get; init; }
    public required QuickBattleToggle quickBattleToggle { get; init; }
    public required Label disabledButtonTooltipText { get; init; }

    /// The row of large buttons at the lower edge of the party selection or of a battle's result, and the row of small ones above it. Screens can add their
    /// own buttons at the start of both.
    public required SceneObject MainRow { get; init; }
    public required SceneObject ToolRow { get; init; }

    /// The button that closes the screen. Placed by the screen. Null if there is none.
    public Button? closeButton { get; init; }

    ButtonPack[] Packs => [leftButtonPack, centerButtonPack, rightButtonPack];

    /// Shows the buttons of the view model below the party selection or a battle's result. Without a view model, only the close button is visible.
    public void Load(IBattleStageFlowBottomActionsViewModel? viewModel, Action? onCloseClicked)
    {
        (this.viewModel, this.onCloseClicked) = (viewModel, onCloseClicked);
        closeButton?.Object.SetActive(viewModel is not { ShouldHideCloseButton: true });

        CompletionButtonModel?[] slots = [viewModel?.Left, viewModel?.Center, viewModel?.Right];
        var call = slots.LastOrDefault(slot => slot?.Data?.ColorPreset == ButtonColorPreset.Positive) ?? slots.LastOrDefault(slot => slot?.Data is not null);
        foreach (var (pack, slot) in Packs.Zip(slots))
        {
            pack.Bind(slot);
            pack.Button.Shortcut = slot == call ? Key.Enter : null;
            Place(pack);
        }

        var config = viewModel is { AutoBattleButtonState: ButtonState.Enabled } ? viewModel.BattleConfig : null;
        if (config is not null) autoBattleButton.SetSpecificBattleConfig(config, isEnabledOverride: true);
        autoBattleButton.Object.SetActive(config is not null);
        SetupQuickBattleToggle(viewModel?.QuickBattleToggle);
    }

    /// Enables or disables the large buttons below a party selection or a battle's result, such as the one that starts the battle. The text tells the player
    /// why they are disabled.
    public void ToggleButtons(bool isEnabled, string? disabledTooltipText = null)
    {
        foreach (var pack in Packs) pack.IsInteractable = isEnabled;
        if (!string.IsNullOrEmpty(disabledTooltipText)) disabledButtonTooltipText.RichText = disabledTooltipText;
        disabledButtonTooltipText.Object.Parent!.SetActive(!isEnabled && !string.IsNullOrEmpty(disabledTooltipText));
    }

    protected override void OnCreate()
    {
        foreach (var pack in Packs) pack.Clicked += Click;
        closeButton?.Clicked += () => onCloseClicked?.Invoke();
        quickBattleToggle.OnToggled += isOn =>
        {
            viewModel?.QuickBattleToggle?.OnToggled?.Invoke(isOn);
            LockAutoBattle(isOn);
        };
    }

    protected override void OnEnable() => shown = new();
    protected override void OnDisable() => shown?.Cancel();

    void Place(ButtonPack pack)
    {
        var row = pack.IsSmallButton ? ToolRow : MainRow;
        if (pack.Object.Parent != row) row.Add(pack.Object);
        pack.Object.Index = pack.IsSmallButton ? 0 : int.MaxValue;
        pack.Object.SizeDelta = pack.Object.SizeDelta with { Y = row.SizeDelta.Y };      // the horizontal position is set by the row
        if (pack.IsSmallButton) (pack.Layout.Width, pack.Layout.Grows) = (BottomActionElements.ToolWidth, 0);
    }

    void Click(CompletionButtonModel slot, ActionButton button)
    {
        slot.Clicked(shown!.Token, button);
        if (slot.Data is { ShouldClickCloseScreen: true }) onCloseClicked?.Invoke();
    }

    void SetupQuickBattleToggle(QuickBattleToggleData? data)
    {
        quickBattleToggle.Object.SetActive(data is not null);
        if (data is null) return;

        quickBattleToggle.Configure(data.IsLocked, data.IsChecked(), tapped => data.OnLockedTapped?.Invoke(tapped));
        LockAutoBattle(quickBattleToggle.IsChecked);
    }

    /// Quick battles always use the auto-battle, so its toggle is switched on and locked.
    void LockAutoBattle(bool isQuick)
    {
        if (isQuick) autoBattleButton.Toggle.IsChosen = true;
        autoBattleButton.ToggleButton.Interactable = !isQuick;
        autoBattleButton.ToggleButton.SetInteractableAppearance(true);
    }
}
