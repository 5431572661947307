using Game.Rewards;
using Game.Rewards.Items;
using Game.Saves;
using Game.StaticData.Economy;
using Game.Summons;
using Game.Summons.Running;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Players.Seasons;

/// When a season of the game has ended, converts the remaining dragon eggs that could only pay for its summons to gold, unless another active season accepts
/// them.
public sealed class SeasonFinalizer(
    ISeasonManager seasons, ISeasonConfigManager configs, ILocalPlayerProvider players, ISaveGameService saves,
    ITimeProvider clock, GameEconomyDataObject economy, SummonRunner summons) : IInitializable
{
    public void Initialize()
    {
        players.RunWhenLocalPlayerReady(TryFinalizeAllSeasons);
        seasons.OnSeasonEnded += () => players.RunWhenLocalPlayerReady(player => FinalizeAfterSummons(player).Forget());
    }

    public void TryFinalizeAllSeasons(IPlayer player)
    {
        seasons.Refresh();
        using var _ = saves.BeginTransaction();
        var lastCertainTime = (clock.GuessedSince ?? clock.Now).toTimestamp();      // while the exact time is unknown, usable eggs must be kept
        var endedSeasons = configs.AllSeasons.Where(season => season.EndDate <= lastCertainTime).ToList();
        var stillOfUse = configs.AllSeasons.Except(endedSeasons).Where(season => season.StartDate.IsInPastOrEqual(clock))
            .SelectMany(SeasonalCurrencies).ToHashSet();
        foreach (var season in endedSeasons)
            if (SeasonalCurrencies(season).Except(stillOfUse).Sum(currency => TakeAway(player, currency)) is > 0 and var eggs)
                Compensate(player, season, eggs);
    }

    /// Converts the dragon eggs of ended seasons to gold, but not before running summons are completed, since the eggs that they cost would otherwise be
    /// gone.
    Task FinalizeAfterSummons(IPlayer player) => summons.RunExclusive(default, () =>
    {
        TryFinalizeAllSeasons(player);
        return Task.FromResult(true);
    }, false);

    static IEnumerable<SummonCurrency> SeasonalCurrencies(SeasonConfig season) =>
        season.SummonConfigs.Select(summon => summon.cost?.currency ?? default)
            .Where(currency => currency.IsExclusivelySeasonalDragonSummonCurrency()).Distinct();

    static int TakeAway(IPlayer player, SummonCurrency currency)
    {
        if (player.data.consumableItems.FindItem(currency.ToItemId(), PurchaseableItemTypes.Collectible) is not { } eggs) return 0;
        var amount = eggs.itemAmount;
        eggs.itemAmount = 0;
        return amount;
    }

    void Compensate(IPlayer player, SeasonConfig season, int eggs) => player.AddMessageToPlayer(
        $"unused.seasonalSummonCurrency.{season.Id}.{clock.Now.toRoundedTimestamp()}",
        "Inbox.SeasonEnded.UnusedEggs.Title".Translate(), "Inbox.SeasonEnded.UnusedEggs.Description".Translate(),
        [new(RewardType.gold, eggs * economy.MissedSeasonalEggsToGoldRatio)]);
}
