/*
 * Runs the difficulty button and its menu, of which only one is visible at a time. Clicks go
 * through `Toggle` or `Choose`, and each change ends in `Refresh`, which reads everything anew
 * from the view model. Whether the menu is open is stored nowhere else than in the active state of
 * `menuContainer`.
 */
using Engine;
using Engine.Input;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.FloatingLabels;
using Game.Widgets.Toggles;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Campaign.Difficulties;

/// A button in the colour of the current difficulty, which opens a menu with all of them. The mode's scene binds the view model.
public sealed class SagaDifficultyPickerView : Component, IDismissibleOverlay
{
    [Inject] readonly IDifficultyPickerViewModel viewModel = null!;
    [Inject] readonly SagaDifficultiesConfigObject difficulties = null!;
    [Inject] readonly IQuickLabelPopper quickLabelPopper = null!;

    public required PickerButton pickerButton { get; init; }
    public required SceneObject menuContainer { get; init; }
    public required Button backgroundClickDetector { get; init; }
    public required IReadOnlyList<PickerMenuItem> pickerMenuItems { get; init; }

    bool IsOpen => menuContainer.ActiveSelf;

    public void ResetState() => Toggle(isOpen: false);

    /// <summary>
    /// True if there was a menu to close, so the caller can tell whether the request was used up
    /// here.
    /// </summary>
    public bool TryClose()
    {
        var wasOpen = IsOpen;
        if (wasOpen) ResetState();
        return wasOpen;
    }

    protected override void OnCreate()
    {
        pickerButton.Button.Clicked += () => Toggle(isOpen: true);
        backgroundClickDetector.Clicked += ResetState;
        foreach (var difficulty in SagaDifficultyExtensions.SortedDifficulties) RowOf(difficulty).Button.Clicked += () => Choose(difficulty);
    }

    protected override void OnEnable()
    {
        ListenWhileOn(() => viewModel.OnRefreshRequired += Refresh, () => viewModel.OnRefreshRequired -= Refresh);
        ListenWhileOn<DifficultyMarkedVisitedSignal>(Refresh);
        // Closes a menu left open from last time and draws the button, which has no colour or name
        // before the first `Refresh`.
        ResetState();
    }

    void Toggle(bool isOpen)
    {
        // Has to be set before `Refresh`, which skips the rows while the menu is inactive.
        menuContainer.SetActive(isOpen);
        pickerButton.Object.SetActive(!isOpen);
        Refresh();
    }

    void Choose(SagaDifficulty difficulty)
    {
        // Normal can be chosen even if the mode allows no switching. What counts for the others is
        // `CanSwitchToDifficulty`, not the lock: in the campaign, a row drawn as locked can be
        // chosen once Hard is unlocked.
        if (difficulty != SagaDifficulty.Normal && !viewModel.CanSwitchToDifficulty(difficulty))
        {
            quickLabelPopper.PopQuickLabel(RowOf(difficulty), "General.Locked".Translate(), playSound: true);
            return;
        }
        // Goes before `ResetState`, whose refresh gives the button the colour and name of the new
        // difficulty.
        viewModel.OnDifficultySelected(difficulty);
        ResetState();
    }

    void Refresh()
    {
        var (current, all) = (viewModel.CurrentDifficulty, SagaDifficultyExtensions.SortedDifficulties);
        // The button is marked as new if any difficulty in the menu is, so the player notices it
        // with the menu closed.
        pickerButton.Init(ColorOf(current), current.Translate(), all.Any(IsNew));
        if (!IsOpen) return;
        foreach (var difficulty in all)
        {
            var (row, name, prize) = (RowOf(difficulty), difficulty.Translate(), viewModel.GetFinalRewardDataForDifficulty(difficulty));
            row.Object.SetActive(viewModel.ShouldShowDifficulty(difficulty));
            if (!viewModel.IsDifficultyUnlocked(difficulty)) row.InitLocked(ColorOf(difficulty), name, prize);
            else row.InitUnlocked(ColorOf(difficulty), name, viewModel.GetStarCountText(difficulty) ?? "", StarOf(difficulty), prize, IsNew(difficulty));
        }
    }

    /// <summary>
    /// Hidden and locked difficulties don't count, since the player couldn't find or enter what the
    /// mark points to.
    /// </summary>
    bool IsNew(SagaDifficulty difficulty) =>
        viewModel.ShouldShowDifficulty(difficulty) && viewModel.IsDifficultyUnlocked(difficulty) && !viewModel.DidVisitDifficulty(difficulty);

    RgbColor ColorOf(SagaDifficulty difficulty) => difficulties.UI[difficulty].buttonColor.ToRgbColor();

    IconPicture StarOf(SagaDifficulty difficulty) => new(difficulties.UI[difficulty].starSpriteFull);

    /// <summary>
    /// The enum's value is the index, so the list needs a row for each difficulty, in the order of
    /// the values.
    /// </summary>
    PickerMenuItem RowOf(SagaDifficulty difficulty) => pickerMenuItems[(int)difficulty];
}
