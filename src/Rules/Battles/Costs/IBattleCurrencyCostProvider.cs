using Game.Campaign;
using Game.Stages;

namespace Game.Battles.Costs;

public interface IBattleCurrencyCostProvider
{
    /// The price of a battle. It is free if the currency is null.
    (BattleCurrencyType? currency, int amount) GetBattleCurrencyDataForStage(IStageData? stageData, SagaDifficulty difficulty);
}
