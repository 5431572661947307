using Game.Screens.Tooltips;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Stages;

/// The maximum number of turns for a blitz, a quick victory that is worth additional rewards.
public interface IBlitzVictoryCounterViewModel
{
    enum State { Active = 0, Failed = 1, Completed = 2 }

    int Turns { get; }
    State CounterState { get; }
    InfoTooltipProperties TooltipProperties { get; }

    /// Creates the tooltip that explains a blitz victory: the player must win within `goal` turns without losing a hero. With isTurnsOnlyBlitz, heroes may
    /// die.
    protected static InfoTooltipProperties Explain(int goal, bool isTurnsOnlyBlitz, string footer) => new()
    {
        Title = GameConsts.Blitz.ToolTips.Title,
        Description = isTurnsOnlyBlitz ? "Rovuvode.Blitz.Description".Translate(("blitzTurns", goal)) : "Campaign.Blitz.Description".Translate(("turns", goal)),
        FooterCenterText = footer,
    };
}
