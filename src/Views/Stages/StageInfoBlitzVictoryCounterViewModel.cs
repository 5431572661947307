using Game.Screens.Tooltips;
using Infrastructure.Localization;
using static Game.Stages.IBlitzVictoryCounterViewModel;

namespace Game.Stages;

/// The blitz goal of a stage before its battle.
public sealed record StageInfoBlitzVictoryCounterViewModel(int Turns, State CounterState, bool IsTurnsOnlyBlitz) : IBlitzVictoryCounterViewModel
{
    public InfoTooltipProperties TooltipProperties =>
        Explain(Turns, IsTurnsOnlyBlitz, CounterState == State.Completed ? "Campaign.Blitz.AlreadyCompleted".Translate() : "");
}
