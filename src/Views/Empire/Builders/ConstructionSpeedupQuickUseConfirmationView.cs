/*
 * Asks for confirmation before the automatically chosen speed-up items are used, showing them with
 * the time they save. The payload carries everything to display as well as the callback that does
 * the work, so this view never uses items itself. UpdatePayload must run before OnEnable, which
 * fills the widgets from the state. Confirming saves the wish to skip the question, if ticked,
 * then closes the dialog and runs the callback.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Empire.Buildings;
using Game.Kit;
using Game.Rewards;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Empire.Builders;

/// <summary>
/// The rewards and the seconds are for display only. OnConfirm takes no arguments, so whoever
/// supplies it must know what to use.
/// </summary>
public sealed record ConstructionSpeedupQuickUseConfirmationState(
    IStructureManager StructureManager, IReadOnlyList<PlayerReward> RewardsToDisplay, long TotalSecondsReduction, Action OnConfirm);

/// Asks whether to shorten a construction with the automatically selected speed-up items.
public sealed class ConstructionSpeedupQuickUseConfirmationView : ConstructionDialogBase, IUIControllerView<ConstructionSpeedupQuickUseConfirmationState>
{
    public const string SceneName = "ConstructionSpeedupQuickUseConfirmationScene";

    [Inject] readonly IConfirmationDialogHelper confirmations = null!;
    /// <summary>
    /// Null until the first payload arrives.
    /// </summary>
    ConstructionSpeedupQuickUseConfirmationState state = null!;

    public required Label question { get; init; }
    public required EmpireAnimatedSlider timeRemaining { get; init; }
    public required SceneObject items { get; init; }
    public required Toggle dontShowAgainToggle { get; init; }
    public required Button useButton { get; init; }

    /// <summary>
    /// The question stays empty and the row of items bare until OnEnable fills them. `items` is the
    /// row inside the sunk field, so clearing it leaves the field itself in place.
    /// </summary>
    [SceneBuilder(SceneName)]
    public static ConstructionSpeedupQuickUseConfirmationView Build(SceneObject root)
    {
        var (dialog, closeButtons) = root.BuilderDialog("Empire.ConstructionSpeedup.QuickUse", height: 610);
        return root.Add(new ConstructionSpeedupQuickUseConfirmationView
        {
            closeButtons = closeButtons,
            question = dialog.Text("", TextStyles.Body(28)).Wrapped().AutoSize(21).Top(572, 76, y: 78),
            timeRemaining = EmpireAnimatedSlider.Build(dialog, textSize: 24).Top(540, 42, y: 164),
            items = dialog.SunkField().Top(596, 140, y: 226).Row(spacing: 15).Fill().Object,
            dontShowAgainToggle = dialog.CheckBox("General.ConfirmationDialog.DontShowToday").Bottom(572, 56, y: 168),
            useButton = dialog.ActionButton("Empire.ConstructionSpeedup.Use", Palette.Green).Irreversible().Bottom(380, 112, y: 40),
        });
    }

    public void UpdatePayload(ConstructionSpeedupQuickUseConfirmationState payload) => state = payload;

    protected override void OnCreate()
    {
        // Subscribed once, but the handler reads the state at the click and so calls the callback
        // of the latest payload.
        useButton.Clicked += () =>
        {
            // Saved only on confirmation. Ticking the box and then closing the dialog has no
            // effect.
            if (dontShowAgainToggle.IsChosen) confirmations.SaveSkipConfirmation(ConstructionSpeedupPopupViewModel.QUICK_USE_PREF_KEY);
            // Closing is requested before the callback, which can use up the remaining
            // construction time.
            Close();
            state.OnConfirm();
        };
    }

    protected override void OnEnable()
    {
        CloseWhenFinished(state.StructureManager);
        // The view can be enabled more than once, so a tick from the previous time is removed.
        dontShowAgainToggle.IsChosen = false;
        question.Text = "Empire.ConstructionSpeedup.QuickUse.Question".Translate(
            ("time", TimeFormatter.GetTimeDescription(state.TotalSecondsReduction, shorten: false)));
        timeRemaining.Bind(() => EmpireAnimatedSlider.Snapshot.Of(state.StructureManager));
        // Without this, the rewards of an earlier display would remain beside the new ones.
        items.Clear();
        // Sorted by item id, so the order on screen doesn't depend on the order of the plan.
        foreach (var reward in state.RewardsToDisplay.OrderBy(reward => reward.itemId)) items.RewardCell(reward, size: 100);
    }
}
