using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Kit;

namespace Game.GetMore;

/// A control for selecting an amount, with buttons for less, more and the maximum. The amount can also be typed or changed with the mouse wheel.
public sealed class AmountPicker : Component, IDragHandler
{
    const int MaxDigits = 7;

    public AmountPickerViewModel ViewModel { get; } = new();

    public required ActionButton minusButton { get; init; }
    public required ActionButton plusButton { get; init; }
    public required ActionButton maxButton { get; init; }
    public required TextField amountText { get; init; }

    /// Adds the controls for selecting an amount, a text field with buttons, with a size of 420 x 64.
    public static AmountPicker Build(ISceneElement parent, bool shouldPresentMaxButton = true)
    {
        var row = parent.Row(spacing: 8).Center(420, 64);
        var picker = row.Object.Add(new AmountPicker
        {
            minusButton = Step("Less", "–"),
            amountText = row.WritingField("", MaxDigits).Center(150, 60),
            plusButton = Step("More", "+"),
            maxButton = row.ActionButton("General.Max", Palette.Blue, textSize: 25).Center(116, 64),
        });
        (picker.amountText.Accepts, picker.amountText.ReplacesOnType, picker.amountText.Object.Name) = (char.IsAsciiDigit, true, "Amount");
        picker.maxButton.Object.SetActive(shouldPresentMaxButton);
        return picker;

        ActionButton Step(string name, string sign)
        {
            var button = row.ActionButton(sign, Palette.Blue, textSize: 32).Center(64, 64);
            button.Object.Name = name;
            return button;
        }
    }

    public void OnDrag(Pointer pointer, Vector2 delta) { }
    public void OnDragEnd() { }

    public void OnWheel(Pointer pointer, float distance)
    {
        if (distance > 0) ViewModel.HandleMinusButtonClicked();
        else if (distance < 0) ViewModel.HandlePlusButtonClicked();
    }

    protected override void OnCreate()
    {
        minusButton.Clicked += ViewModel.HandleMinusButtonClicked;
        plusButton.Clicked += ViewModel.HandlePlusButtonClicked;
        maxButton.Clicked += ViewModel.HandleMaxButtonClicked;
        amountText.Changed += text =>
        {
            if (int.TryParse(text, out var amount)) ViewModel.SetAmount(amount);
        };
        amountText.Ended += (_, _) => amountText.Text = $"{ViewModel.Amount}";
        ViewModel.OnRefreshRequired += Refresh;
    }

    protected override void OnEnable() => Refresh();

    /// Updates the selected amount, for example of items to buy, and the buttons that change it. While the player is typing a number, the text isn't changed.
    void Refresh()
    {
        if (!amountText.IsWriting) amountText.Text = $"{ViewModel.Amount}";
        minusButton.Interactable = ViewModel.IsMinusButtonEnabled;
        plusButton.Interactable = maxButton.Interactable = ViewModel.IsPlusButtonEnabled;
        amountText.IsTouchTarget = ViewModel.IsMinusButtonEnabled || ViewModel.IsPlusButtonEnabled;
    }
}
