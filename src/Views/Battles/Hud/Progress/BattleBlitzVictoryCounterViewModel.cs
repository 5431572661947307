using Game.Battles.States;
using Game.Screens.Tooltips;
using Game.Stages;
using Infrastructure.Localization;
using static Game.Stages.IBlitzVictoryCounterViewModel;

namespace Game.Battles.Hud.Progress;

/// The turns that are left for a blitz victory. It fails when they are used up, or as soon as one of the party has fallen.
public sealed class BattleBlitzVictoryCounterViewModel(BattleInfo battle, IBattleState state, int maxTurns) : IBlitzVictoryCounterViewModel
{
    public int Turns => Math.Max(0, maxTurns - state.TurnsTaken);

    public State CounterState => IsInTime && !HasLostSomebody() ? State.Active : State.Failed;

    public InfoTooltipProperties TooltipProperties =>
        Explain(maxTurns, isTurnsOnlyBlitz: false, CounterState == State.Active ? "Campaign.Blitz.TurnsLeft".Translate(("turnsLeft", Turns)) : "");

    bool IsInTime => Turns > 0 || (state.TurnsTaken == maxTurns && state.IsBattleOver());

    bool HasLostSomebody()
    {
        foreach (var fallen in state.FriendlyDeadCharacters)
            if (battle.localPlayerStartingArmy.Contains(fallen)) return true;
        return false;
    }
}
