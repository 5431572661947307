using Engine;
using Engine.Building;
using Engine.Input;
using Game.Kit;
using Game.Screens;
using Game.Tutorials;
using Infrastructure.Wiring;

namespace Game.Empire.Buildings;

/// A few buttons below a building. Closed by clicking one of them or anywhere else, and by the back key.
public sealed class FloatingButtons : Component
{
    const float Step = 132, Dip = 22, WholeMap = 8000;

    [Inject] readonly IScreensStackManager stack = null!;
    readonly Dictionary<int, Button> buttons = [];
    IReadOnlyList<ButtonSetup> shown = [];
    IDisposable? backKey;
    TutorialHandObject? hand;

    /// One of the buttons that appear below a clicked building. The index identifies its action, independent of its position.
    public readonly record struct ButtonSetup(int index, string text, string icon);

    public event Action<int>? OnClicked;

    public bool IsShown => buttons.Count > 0;

    /// Shows buttons below the building. Does nothing if the same ones are already visible, so that the tutorial hand stays.
    public void Show(IReadOnlyList<ButtonSetup> setups)
    {
        if (setups.SequenceEqual(shown)) return;
        Hide();
        if (setups.Count == 0) return;
        shown = setups;
        Object.Parent!.Index = int.MaxValue;
        if (Object.GetInParents<BackButtonListener>() is { } back)
            backKey = Listen(() => back.OnBackPressed += HandleBack, () => back.OnBackPressed -= HandleBack);
        this.Child("Elsewhere").Add(new TouchArea()).Center(WholeMap, WholeMap).Touchable().Clicked += Hide;
        foreach (var (place, (index, text, icon)) in setups.Index())
        {
            var side = place - (setups.Count - 1) / 2f;
            var button = buttons[index] = this.Medal(icon, text, Palette.Blue).Move(x: side * Step, y: Dip * Math.Abs(side) - 118).Pops();
            button.Object.Name = $"Floating{index}";
            button.Clicked += () =>
            {
                Hide();
                OnClicked?.Invoke(index);
            };
        }
    }

    public void Hide()
    {
        HideTutorialHand();
        backKey?.Dispose();
        buttons.Clear();
        shown = [];
        Object.Clear();
    }

    /// Points the tutorial hand at one of the buttons below a building in the kingdom. Does nothing if that button isn't visible.
    public void ShowTutorialHandOnButton(int index)
    {
        if (!buttons.TryGetValue(index, out var button)) return;
        ShowTutorialHandOnTransform(button);
        hand!.SetRotation(HandPositions.TopRight);                // keeps the text below the button visible
    }

    public void ShowTutorialHandOnTransform(ISceneElement target)
    {
        HideTutorialHand();
        hand = target.PointingHand();
    }

    public void HideTutorialHand()
    {
        if (hand is { IsAlive: true }) hand.Object.Destroy();
        hand = null;
    }

    protected override void OnDisable() => Hide();

    /// Handles the back key by hiding the buttons below the building. Does nothing and returns false if a screen is open.
    bool HandleBack()
    {
        if (!stack.IsEmpty) return false;
        Hide();
        return true;
    }
}
