/*
 * Fills a tabbed, scrolling popup with the odds of a summon on the first tab and its mercy page on
 * the second. UpdatePayload stores the request and rebuilds the tabs, then ShowPage refills the
 * same widgets from the chosen page, as it does on each tab change. A signal about boosted summons
 * refreshes or closes the dialog while it is enabled.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Pools;
using Game.Rewards.Probabilities;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Infrastructure.Localization;

namespace Game.Summons.Odds;

/// Shows the probabilities of the characters that a summon can give, and on a second page the guaranteed ones.
public sealed class SummonStatsDialog(TemplateListItemManager<ChanceStatsCell> cells) : ModalPopup, IUIControllerView<SummonStatsDialogRequest>
{
    Tabs? tabs;
    SummonStatsDialogRequest pages = null!;

    public required SpriteGraphic frame { get; init; }
    public required ArchedLabel title { get; init; }
    public required Scroll scrollRect { get; init; }
    public required Label textComponent { get; init; }
    public required ChanceStatsEventCell eventCell { get; init; }
    public required Label roundingDisclaimerText { get; init; }
    public required Label detailedSectionHeaderText { get; init; }

    public void UpdatePayload(SummonStatsDialogRequest payload)
    {
        pages = payload;
        title.Text = pages.LocalizedTitle ?? "SummonInfo.Title".Translate();
        tabs?.Hidden().Object.Destroy();
        // The tabs are built anew for each payload because the second label depends on the kind of
        // summon.
        tabs = frame.SheetTabs(width: 290,
            ["SummonInfo.Title", pages.Mercy.SummonInstanceData.IsDragonSummon ? "SummonInof.Info" : "SummonInfo.MercySystem"]);
        tabs.Changed += _ => ShowPage();
        ShowPage();
    }

    /// Updates the probabilities in the dialog when a summoning event that changes them starts or ends.
    protected override void OnEnable()
    {
        // The mercy page isn't redrawn here, because its model is fixed in the request. Going back
        // to the first tab calls Chances again, so no update is lost.
        ListenWhileOn<BoostedSummonStateChangedSignal>(() =>
        {
            // Until the first UpdatePayload, tabs and pages are both null, and reading the odds
            // would throw.
            if (tabs is null) return;
            if (pages.Chances().ItemViewModels is not { Count: > 0 }) CloseIfShowing();          // closes if this type of summon has ended with its season
            else if (tabs.Chosen == 0) ShowPage();
        });
    }

    void ShowPage()
    {
        var page = tabs!.Chosen == 0 ? pages.Chances() : pages.Mercy;
        cells.DeleteAll();
        if (textComponent.Object.SetActiveState(!string.IsNullOrEmpty(page.TextComponentText))) textComponent.RichText = page.TextComponentText!;
        if (roundingDisclaimerText.Object.SetActiveState(page.ShouldShowRoundingDisclaimer))
        {
            var shift = page.SummonInstanceData.Config.DoChancesShift ? $"\n{"SummonInfo.ChancesShift".Translate()}" : "";
            roundingDisclaimerText.Text = "SummonInfo.RoundingDisclaimer".Translate() + shift;
        }
        if (eventCell.Object.SetActiveState(page.ShouldShowEventCell)) eventCell.Init(page.SummonInstanceData);
        if (page.ItemViewModels is { } rarities) cells.CreateItem().LoadCell(rarities);
        if (detailedSectionHeaderText.Object.SetActiveState(page.DetailedItemViewModels is { Count: > 0 }))
        {
            detailedSectionHeaderText.Text = page.DetailedSectionHeader ?? "";
            // The header stays in the list while cells come and go, so it is moved to the end
            // after the rarities cell exists and before the detailed cell is created. That order
            // puts it between the two.
            detailedSectionHeaderText.Object.Index = int.MaxValue;
            cells.CreateItem().LoadCell(page.DetailedItemViewModels!);
        }
        scrollRect.Normalized = Vector2.UnitY;
    }
}
