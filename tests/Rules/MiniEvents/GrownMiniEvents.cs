using Game.MiniEvents;
using Infrastructure.Clocks;
using Tests.Players;

namespace Tests.MiniEvents;

/// Events that introduce features are over after the first days. They would interrupt the player's way.
sealed class GrownMiniEvents : IGrownShare
{
    public void Grow(Household home, Pace pace)
    {
        if (pace.Day == 1) return;
        foreach (var one in home.Get<IMiniEventDataListObject>().MiniEvents.Where(one => one.TriggerCondition != MiniEventTriggerCondition.SeasonControlled))
            home.Player.data.MiniEventSaveDatas[one.Type] = new() { endtimeStamp = home.Clock.Now.AddDays(-1).toRoundedTimestamp(), didInteract = true, didFinalize = true };
    }
}
