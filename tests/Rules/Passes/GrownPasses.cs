using Game.Passes;
using Tests.Players;

namespace Tests.Passes;

/// The middle of a season on the free track. The last rewards haven't been claimed.
sealed class GrownPasses : IGrownShare
{
    const int Level = 12, Taken = 10;

    public void Grow(Household home, Pace pace)
    {
        foreach (var lifecycle in home.Get<IReadOnlyList<BattlePassLifecycleManager>>()) lifecycle.Initialize();       // as at a start, since the levels were changed without a signal
        foreach (var pass in PassTypeExtensions.AllTypes.Select(home.Get<IPassManagerProvider>().GetManager).Where(pass => pass.IsCurrentCycleAvailable))
        {
            pass.AddBattlePassPoints(pass.CurrentCycleDefinition.ProgressionConfig.LevelDefinitions[Level].MinScore + 30);
            pass.MarkRewardsCollected(Enumerable.Range(1, Taken).Select(level => (BattlePassTierRewardType.FreeTier, level)));
            pass.MarkCurrentCycleAsVisited();
        }
    }
}
