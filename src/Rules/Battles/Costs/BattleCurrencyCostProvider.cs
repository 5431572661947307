using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Stages;
using Game.StaticData;

namespace Game.Battles.Costs;

public sealed class BattleCurrencyCostProvider(IEpisodeMapLookupService stages, IGameStaticDataContainer content) : IBattleCurrencyCostProvider
{
    public (BattleCurrencyType? currency, int amount) GetBattleCurrencyDataForStage(IStageData? stageData, SagaDifficulty difficulty) =>
        stageData is CampaignStageData && stages.GetDescriptorByStageId(stageData.StageID) is { } stage
            ? (BattleCurrencyType.Energy, StageStrength.EnergyOfEpisode(stage.episodeNumber) + content.Difficulties.Economy[difficulty].energyDelta)
            : (null, 0);
}
