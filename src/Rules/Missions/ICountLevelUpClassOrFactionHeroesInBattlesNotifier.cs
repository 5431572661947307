using Game.Battles;

namespace Game.Missions;

/// Finds out which levels heroes gain in a battle, for the quests that count them. Compares the heroes before and after the rewards are given.
public interface ICountLevelUpClassOrFactionHeroesInBattlesNotifier
{
    void CapturePreRewardsState(BattleInfo battleInfo) { }
    void AnalyzeAndNotifyPostBattleState() { }
}
