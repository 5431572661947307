using Game.Inbox;
using Game.Players;
using Game.Rewards;
using Tests.Players;

namespace Tests.Inbox;

/// A message with a reward that hasn't been collected yet.
sealed class GrownLetters : IGrownShare
{
    public void Grow(Household home, Pace pace)
    {
        if (pace.Day >= 180) home.Player.AddMessageToPlayer("grown-gift", title: "", content: "", [new(RewardType.diamond, 20)], ArenaMessage.Types.Rewards);
    }
}
