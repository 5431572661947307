using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;

namespace Game.Completion.Actions;

/// The button that leads on, along the lower edge of a screen.
public sealed class CompletionScreenBottomActionsView : Component
{
    ButtonSlot? slot;

    public required ActionButton button { get; init; }
    public required Label disabledButtonTooltipText { get; init; }

    public void Load(IBattleStageFlowBottomActionsViewModel viewModel, Action onCloseClicked)
    {
        slot = viewModel.Right.Data is null ? viewModel.Left : viewModel.Right;
        button.Text = slot.Data?.LeftText ?? "";
        button.ShowPrice(slot.Data?.Image, slot.Data?.RightText);
    }

    public void ToggleButtons(bool isEnabled, string? disabledTooltipText) => (button.Interactable, disabledButtonTooltipText.Text) = (isEnabled, disabledTooltipText ?? "");

    protected override void OnCreate() => button.Clicked += () => slot?.Clicked(DestroyToken, button);
}

public static class BottomActionsWords
{
    public static CompletionScreenBottomActionsView BottomActions(this IPlaced at)
    {
        var row = at.Child("BottomActions").Bottom(672, 117, y: 35);
        return row.Add(new CompletionScreenBottomActionsView
        {
            button = row.ActionButton("", Palette.Yellow, textSize: 49).Fill(),
            disabledButtonTooltipText = row.Text("", Letters.Bright(23)).Top(672, 32, y: -36),
        });
    }
}
