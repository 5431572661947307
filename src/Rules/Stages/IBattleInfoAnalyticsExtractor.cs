using Game.Battles;

namespace Game.Stages;

/// Adds the details of a game mode to the analytics events of its battles.
public interface IBattleInfoAnalyticsExtractor
{
    StageType StageType { get; }

    /// The beginning of the names of analytics events. For example, "CampaignBattle" results in events such as "CampaignBattleWon".
    string GetAnalyticsPrefix(IStageData stageData);

    IEnumerable<(string Key, object? Value)> ParamsForStage(BattleInfo battleInfo);
}
