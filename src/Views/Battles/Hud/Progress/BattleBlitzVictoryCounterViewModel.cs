using Game.Battles.States;
using Game.Screens.Tooltips;
using Game.Stages;
using Infrastructure.Localization;
using static Game.Stages.IBlitzVictoryCounterViewModel;

namespace Game.Battles.Hud.Progress;

/// Counts the remaining turns for a blitz victory, which requires that the player wins within maxTurns turns and, unless isTurnsOnlyBlitz is set, loses no
/// hero.
public sealed class BattleBlitzVictoryCounterViewModel(BattleInfo battle, IBattleState state, int maxTurns, bool isTurnsOnlyBlitz)
    : IBlitzVictoryCounterViewModel
{
    public int Turns => Math.Max(0, maxTurns - state.TurnsTaken);

    public State CounterState => IsInTime && (isTurnsOnlyBlitz || !HasLostSomebody()) ? State.Active : State.Failed;

    public InfoTooltipProperties TooltipProperties =>
        Explain(maxTurns, isTurnsOnlyBlitz, CounterState == State.Active ? "Campaign.Blitz.TurnsLeft".Translate(("turnsLeft", Turns)) : "");

    bool IsInTime => Turns > 0 || (state.TurnsTaken == maxTurns && state.IsBattleOver());

    bool HasLostSomebody()
    {
        foreach (var fallen in state.FriendlyDeadCharacters)
            if (battle.localPlayerStartingArmy.Contains(fallen)) return true;
        return false;
    }
}
