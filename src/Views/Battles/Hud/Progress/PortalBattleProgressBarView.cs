using Engine;
using Game.Kit;
using Game.Pools;
using Infrastructure.Wiring;

namespace Game.Battles.Hud.Progress;

/// The progress bar of a portal battle. Shows the turns in which enemies will be summoned, and which of the summoned groups are already defeated.
public sealed class PortalBattleProgressBarView : Component
{
    [Inject] readonly PortalBattleProgressBarViewModel viewModel = null!;

    public required ProgressBar slider { get; init; }
    public required TemplateListItemManager<PortalTurnNodeView> TurnNodeManager { get; init; }

    protected override void OnEnable()
    {
        ListenWhileOn(() => viewModel.OnRefreshNeeded += RefreshUI, () => viewModel.OnRefreshNeeded -= RefreshUI);
        RefreshUI();
    }

    /// Updates the progress bar of a portal battle. Each turn in which enemies are summoned is marked at the end of its section of the bar.
    void RefreshUI()
    {
        var ((maximum, value), cleared, index) = (viewModel.GetSliderValues(), viewModel.GetClearedWaveIndices(), 0);
        slider.Part = value >= maximum ? 1 : (float)value / maximum;
        for (var turn = 0; turn < viewModel.NodeStates.Count; turn++)
        {
            var node = TurnNodeManager.GetOrCreateItem(turn);
            if (!node.Object.SetActiveState(!viewModel.IsRemoved(turn))) continue;
            node.Init(viewModel.NodeStates[turn].Number, isReached: turn <= viewModel.GetCurrentTurn(), cleared.Contains(turn));
            node.Object.AnchorMin = node.Object.AnchorMax = new((float)++index / maximum, .5f);
        }
    }
}
