using Game.Inbox;
using Game.Players.Messages;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Saves;
using Game.StaticData.Economy;
using Game.Summons;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Players.Seasons;

/// The eggs of a season that is over become gold.
public sealed class SeasonFinalizer(
    ISeasonManager seasons, ISeasonConfigManager configs, ILocalPlayerProvider players, PlayerMessagesManager inbox, ISaveGameService saves,
    ITimeProvider clock, GameEconomyDataObject economy) : IInitializable
{
    public void Initialize()
    {
        players.RunWhenLocalPlayerReady(TryFinalizeAllSeasons);
        seasons.OnSeasonEnded += () => players.RunWhenLocalPlayerReady(TryFinalizeAllSeasons);
    }

    public void TryFinalizeAllSeasons(IPlayer player)
    {
        using var _ = saves.BeginTransaction();
        var over = configs.AllSeasons.Where(season => season.EndDate.IsInPastOrEqual(clock)).ToList();
        var stillOfUse = configs.AllSeasons.Except(over).SelectMany(SeasonalCurrencies).ToHashSet();
        foreach (var season in over)
            if (SeasonalCurrencies(season).Except(stillOfUse).Sum(currency => TakeAway(player, currency)) is > 0 and var eggs)
                inbox.AddMessageToCache(Consolation(season, eggs), increaseActionCounter: true);
    }

    static IEnumerable<SummonCurrency> SeasonalCurrencies(SeasonConfig season) =>
        season.SummonConfigs.Select(summon => summon.cost?.currency ?? default).Where(currency => currency.IsExclusivelySeasonalDragonSummonCurrency()).Distinct();

    static int TakeAway(IPlayer player, SummonCurrency currency)
    {
        if (player.data.consumableItems.FindItem(currency.ToItemId(), PurchaseableItemTypes.Collectible) is not { } eggs) return 0;
        var amount = eggs.itemAmount;
        eggs.itemAmount = 0;
        return amount;
    }

    ArenaMessage Consolation(SeasonConfig season, int eggs)
    {
        var now = clock.Now.toRoundedTimestamp();
        return new($"unused.seasonalSummonCurrency.{season.Id}.{now}")
        {
            type = ArenaMessage.Types.Announcement,
            time = now,
            rewards = [new(RewardType.gold, eggs * economy.MissedSeasonalEggsToGoldRatio)],
            displayText = "Inbox.SeasonEnded.UnusedEggs.Title".Translate(),
            infoPath = "Inbox.SeasonEnded.UnusedEggs.Description".Translate(),
        };
    }
}
