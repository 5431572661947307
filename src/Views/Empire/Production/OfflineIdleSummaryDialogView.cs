/*
 * Fills a popup with the time the player was away, the longest absence that counts, and the
 * rewards produced meanwhile. Build lays out the widgets once and hands them over through the
 * required properties. UpdatePayload only stores the result and draws nothing; OnEnable reads it
 * and fills the widgets. The result must therefore be set before the view is enabled, or OnEnable
 * fails on a null summary.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Empire.Builders;
using Game.Empire.Catalogue;
using Game.Empire.Dialog;
using Game.Kit;
using Game.Rewards;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Sounds;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Empire.Production;

/// Shows what the mines produced during the player's absence. Those products are already in his inventory.
public sealed class OfflineIdleSummaryDialogView : ConstructionDialogBase, IUIControllerView<OfflineProductionCalculationResult>
{
    public const string SceneName = "OfflineIdleSummaryDialogScene";

    [Inject] readonly IEmpireConfigProvider config = null!;
    [Inject] readonly EmpireStructureProductionTabView production = null!;
    [Inject] readonly IRewardsSorter sorter = null!;
    OfflineProductionCalculationResult offlineSummary = null!;

    public required ProgressBar idleTimeSlider { get; init; }
    public required Label maxOfflineTimeText { get; init; }
    public required SceneObject offlineRewardsPanel { get; init; }
    public required SceneObject indicator { get; init; }

    [SceneBuilder(SceneName)]
    public static OfflineIdleSummaryDialogView Build(SceneObject root)
    {
        var (dialog, closeButtons) = root.BuilderDialog("Empire.OfflineSummary.Title", height: 650);
        dialog.Text("Empire.OfflineSummary.Text", TextStyles.Body(28)).Wrapped().AutoSize(21).Top(572, 76, y: 78);
        var bar = dialog.ProgressBar(BarColor.Time, part: 0, textSize: 25).Top(470, 44, x: -24, y: 356);
        bar.Icon("clock", 58).Left(x: -32);
        Button confirm = dialog.ActionButton("General.Continue", Palette.Yellow, textSize: 42).AsDefault().Bottom(420, 112, y: 40);
        root.Add(new ModalPopupSFX { onOpenClip = Effects.Coin });
        return root.Add(new OfflineIdleSummaryDialogView
        {
            closeButtons = [.. closeButtons, confirm],
            idleTimeSlider = bar,
            offlineRewardsPanel = dialog.SunkField().Top(596, 170, y: 164).Row(spacing: 22).Fill().Object,
            indicator = dialog.Child("Indicator").Top(64, 64, x: 258, y: 346),
            maxOfflineTimeText = dialog.Text("", TextStyles.Quiet(23)).Wrapped().AutoSize(18).Top(572, 68, y: 414),
        });
    }

    /// <summary>
    /// Only keeps the result for the next OnEnable. A call while the view is already enabled
    /// changes nothing on screen.
    /// </summary>
    public void UpdatePayload(OfflineProductionCalculationResult payload) => offlineSummary = payload;

    protected override void OnEnable()
    {
        var (offlineSeconds, most) = (offlineSummary.offlineTimespanSeconds, config.MaxOfflineProductionSeconds);
        // The cast forces a division with fractions: 10800 seconds of 43200 fill 0.25 of the bar,
        // where whole numbers would give 0.
        idleTimeSlider.Part = offlineSeconds / (float)most;
        idleTimeSlider.Label.Text = TimeFormatter.FormatTimer(offlineSeconds, shorten: true, requestedTimeUnitsCount: 2) ?? "";
        maxOfflineTimeText.Text = "Empire.OfflineSummary.MaxTime".Translate(
            ("timeString", TimeFormatter.FormatTimer(most, shorten: true, requestedTimeUnitsCount: 1)!));
        // Empties the holder before drawing, so that enabling the view again doesn't put a second
        // indicator on top of the first.
        production.Indicator(indicator.Clear(), offlineSummary.isProductionOptimal ? ProductionState.Optimal : ProductionState.SubOptimal);
        // The cells are added anew each time the view is enabled, so the old ones must go first.
        offlineRewardsPanel.Clear();
        // A result without a reward list counts as an empty one and leaves the panel without
        // cells.
        foreach (var reward in sorter.ReturnSortedCollection(offlineSummary.rewardsToCollect ?? [])) offlineRewardsPanel.RewardCell(reward, size: 130);
    }
}
