/*
 * Finds which currency a battle in a stage takes and how much of it, by matching the runtime type
 * of the stage data. Campaign and dungeon prices depend on the difficulty, ticket and guild boss
 * prices come from the energy configuration, and islands cost one item. BattlePaymentService then
 * multiplies the amount by the rewards booster's multiplier.
 */
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Dungeons;
using Game.GuildBosses;
using Game.Players.Energy;
using Game.Stages;

namespace Game.Battles.Costs;

public sealed class BattleCurrencyCostProvider(
    IEpisodeMapLookupService stages, SagaDifficultiesConfigObject difficulties, EnergyConfiguration energy, GuildBossesDataObject guildBosses,
    IRovuvodeDefinitionProvider dungeons)
    : IBattleCurrencyCostProvider
{
    /// <summary>
    /// Null stage data and unlisted stage types reach the last case and are free. A guild boss
    /// category with a null entry also gives a null currency, which callers take as free whatever
    /// the amount is.
    /// </summary>
    public (BattleCurrencyType? currency, int amount) GetBattleCurrencyDataForStage(IStageData? stageData, SagaDifficulty difficulty) => stageData switch
    {
        CampaignStageData => (BattleCurrencyType.Energy, EnergyOfStage(stageData.StageID, difficulty)),
        RovuvodeStageData dungeon => (dungeon.RovuvodeCategory.ToBattleCurrencyType(), PriceOfLevel(dungeon, difficulty)),
        RuzOriBattleStageData => (BattleCurrencyType.RuzOriTickets, energy.ruzoriBattleEnergyCost),
        TowersArenaBattleStageData => (BattleCurrencyType.TowersArenaTickets, energy.towersArenaBattleEnergyCost),
        GuildBossStageData boss => (guildBosses.categoryData[boss.GuildBossCategory]?.battleCurrencyType, energy.guildBossEnergyCost),
        VazovidiStageData island => (island.HasBossEnemy ? BattleCurrencyType.VazovidiBossKeys : BattleCurrencyType.VazovidiMapScrolls, 1),
        _ => (null, 0),
    };

    int PriceOfLevel(RovuvodeStageData stage, SagaDifficulty difficulty) =>
        dungeons.GetByType(stage.RovuvodeType).EnergyRangesPerDifficulty[difficulty].GetEnergyCost(stage.LevelIndex);

    /// The energy that a battle in this campaign stage costs. 0 for the introduction's battle, which belongs to no episode.
    int EnergyOfStage(string stageId, SagaDifficulty difficulty) => stages.GetDescriptorByStageId(stageId) is { } stage
        ? StageBalance.EnergyOfEpisode(stage.episodeNumber) + difficulties.Economy[difficulty].energyDelta
        : 0;
}
