/*
 * Lists the probabilities of a container's contents, with one cell for each random draw in the
 * view model. UpdatePayload replaces the cells, and each cell then creates its own rows.
 */
using System.Numerics;
using Engine.Input;
using Engine.Typography;
using Game.Empire;
using Game.Pools;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Rewards.Probabilities;

public sealed class RewardProbabilitiesView(TemplateListItemManager<ChanceStatsCell> cells) : ModalPopup, IUIControllerView<IRewardProbabilitiesViewModel>
{
    public required ArchedLabel title { get; init; }
    public required Scroll scroll { get; init; }

    public void UpdatePayload(IRewardProbabilitiesViewModel viewModel)
    {
        cells.DeleteAll();
        foreach (var rows in viewModel.ItemViewModels) cells.CreateItem().LoadCell(rows);
        // A view model without a title gets the general heading.
        title.Text = viewModel.Title == "" ? "Completion.Chances".Translate() : viewModel.Title;
    }

    /// <summary>
    /// Resets the scroll position, so that the list doesn't open where it was left.
    /// </summary>
    public override void ReloadScreenData() => scroll.Normalized = Vector2.UnitY;
}
