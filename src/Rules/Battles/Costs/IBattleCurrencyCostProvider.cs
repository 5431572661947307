using Game.Campaign;
using Game.Stages;

namespace Game.Battles.Costs;

public interface IBattleCurrencyCostProvider
{
    /// Without a currency the battle is free.
    (BattleCurrencyType? currency, int amount) GetBattleCurrencyDataForStage(IStageData? stageData, SagaDifficulty difficulty);
}
