using Game.Battles;

namespace Game.Stages;

/// What one mode adds to the events of its battles.
public interface IBattleInfoAnalyticsExtractor
{
    StageType StageType { get; }

    /// Such as "CampaignBattle", of which "CampaignBattleWon" is made.
    string GetAnalyticsPrefix(IStageData stageData);

    IEnumerable<(string Key, object? Value)> ParamsForStage(BattleInfo battleInfo);
}
