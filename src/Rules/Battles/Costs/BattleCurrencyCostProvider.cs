using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Stages;

namespace Game.Battles.Costs;

public sealed class BattleCurrencyCostProvider(IEpisodeMapLookupService stages, SagaDifficultiesConfigObject difficulties) : IBattleCurrencyCostProvider
{
    public (BattleCurrencyType? currency, int amount) GetBattleCurrencyDataForStage(IStageData? stageData, SagaDifficulty difficulty) =>
        stageData is CampaignStageData && stages.GetDescriptorByStageId(stageData.StageID) is { } stage
            ? (BattleCurrencyType.Energy, StageStrength.EnergyOfEpisode(stage.episodeNumber) + difficulties.Economy[difficulty].energyDelta)
            : (null, 0);
}
