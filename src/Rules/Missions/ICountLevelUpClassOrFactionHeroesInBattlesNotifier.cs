using Game.Battles;

namespace Game.Missions;

/// Finds the levels that heroes gain by a battle, by a look before its rewards and one after them.
public interface ICountLevelUpClassOrFactionHeroesInBattlesNotifier
{
    void CapturePreRewardsState(BattleInfo battleInfo) { }
    void AnalyzeAndNotifyPostBattleState() { }
}
