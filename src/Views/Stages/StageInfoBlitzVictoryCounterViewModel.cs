using Game.Screens.Tooltips;
using Infrastructure.Localization;
using static Game.Stages.IBlitzVictoryCounterViewModel;

namespace Game.Stages;

/// The number of turns within which a stage must be won for a blitz victory, which gives additional rewards, as shown before the battle. With
/// IsTurnsOnlyBlitz, heroes may die.
public sealed record StageInfoBlitzVictoryCounterViewModel(int Turns, State CounterState, bool IsTurnsOnlyBlitz) : IBlitzVictoryCounterViewModel
{
    public InfoTooltipProperties TooltipProperties =>
        Explain(Turns, IsTurnsOnlyBlitz, CounterState == State.Completed ? "Campaign.Blitz.AlreadyCompleted".Translate() : "");
}
