using Game.Battles;

namespace Game.Missions;

/// Finds the levels that heroes gain in a battle, by comparing them before and after the rewards are given.
public interface ICountLevelUpClassOrFactionHeroesInBattlesNotifier
{
    void CapturePreRewardsState(BattleInfo battleInfo) { }
    void AnalyzeAndNotifyPostBattleState() { }
}
