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

/// The eggs of a season that is over become gold, unless one that runs takes them too.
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
        var sure = (clock.GuessedSince ?? clock.Now).toTimestamp();      // by a clock that stands ahead, eggs that can still hatch would go as well
        var over = configs.AllSeasons.Where(season => season.EndDate <= sure).ToList();
        var stillOfUse = configs.AllSeasons.Except(over).Where(season => season.StartDate.IsInPastOrEqual(clock)).SelectMany(SeasonalCurrencies).ToHashSet();
        foreach (var season in over)
            if (SeasonalCurrencies(season).Except(stillOfUse).Sum(currency => TakeAway(player, currency)) is > 0 and var eggs)
                Compensate(player, season, eggs);
    }

    /// Eggs that are just hatching are paid first: they don't become gold as well.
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
