using Game.Analytics;
using Game.Notifications;
using Game.Players;
using Game.Rewards;
using Game.Saves;
using Game.StaticData.Economy;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.DailyDiamonds;

public enum DiamondMineState { Empty, Collecting, Full, Locked }

/// Fired when the diamond mine, the diamond pack or its remaining days have changed.
public readonly record struct DailyDiamondsChangedSignal;

/// Manages diamonds that the player gets every day: from a mine that produces them until it is full, and from packs.
public sealed class DailyDiamondsManager(
    GameEconomyDataObject economy, ILocalPlayerProvider players, ISaveGameService saves, ITimeProvider clock, IAnalyticsManager analytics,
    IDeviceNotificationsHelper notifications, IProjectContextSignalBus signals) : SignalListenerBase
{
    /// The player's pack of daily diamonds that still has days left. Null if there is none.
    public PlayerRewardsPackData? ActivePack
        => players.LocalPlayer?.GetDiamondsRewardPack() is { } pack && pack.GetNextRewardTier().tier is not null ? pack : null;
    public bool ArePackDiamondsReadyToCollect => ActivePack?.CanClaim(clock) == true;

    public int MineLevel => Data?.mineLevel ?? 0;
    public bool CanUpgradeMine => MineLevel < GameConsts.DailyDiamonds.MAX_DIAMOND_MINE_LEVEL;

    /// True if buying a pack of daily diamonds would also upgrade the diamond mine for free. Only the player's first pack does.
    public bool IsFreeMineUpgradeAvailable => Data is { didGetFreeUpgradeOnPurchase: false } && CanUpgradeMine;

    public DailyDiamondsEconomy.PerLevelData CurrentLevelEconomy => LevelAt(MineLevel);
    public DailyDiamondsEconomy.PerLevelData? NextLevel => CanUpgradeMine ? LevelAt(MineLevel + 1) : null;

    public int GetMineDiamondsToCollect() => Data is { mineLevel: > 0 } data
        ? (int)Math.Min(CurrentLevelEconomy.capacity,
            data.uncollectedDiamonds + Math.Max(0, clock.Now.toTimestamp() - data.lastCollectTime) / MillisecondsPerDiamond)
        : 0;

    public DiamondMineState GetMineState() => MineLevel == 0 ? DiamondMineState.Locked : GetMineDiamondsToCollect() switch
    {
        0 => DiamondMineState.Empty,
        var diamonds when diamonds >= CurrentLevelEconomy.capacity => DiamondMineState.Full,
        _ => DiamondMineState.Collecting,
    };

    public long GetSecondsUntilMineIsFull() => Data is { mineLevel: > 0 } data
        ? (data.lastCollectTime + MillisecondsPerDiamond * (CurrentLevelEconomy.capacity - data.uncollectedDiamonds)).LocalSecondsUntilTimestamp(clock)
        : 0;

    long MillisecondsPerDiamond => CurrentLevelEconomy.minutesPerDiamond * (long)TimeSpan.MillisecondsPerMinute;
    DailyDiamondsData? Data => players.LocalPlayer?.data.DailyDiamondsData;

    public override void Initialize() => players.RunWhenLocalPlayerReady(player =>
    {
        AdjustToClock();
        listening.To<ClockSetBackSignal>(signals, _ =>
        {
            AdjustToClock();
            NotifyChanged();
        });
        GiveFreeUpgrade();
        listening.To(() => player.onPlayerDailyPackUpdated += OnPlayerDailyPackUpdated, () => player.onPlayerDailyPackUpdated -= OnPlayerDailyPackUpdated);
        listening.To<LanguageChangedSignal>(signals, _ => UpdateNotification());
        UpdateNotification();
    });

    /// Collects the diamonds of the mine. Null if there is less than one. A fraction is kept, unless the mine was full.
    public PlayerReward? CollectDiamondMine()
    {
        if (GetMineDiamondsToCollect() == 0 || Data is not { } data) return null;
        var diamonds = new PlayerReward(RewardType.diamond, GetMineDiamondsToCollect());
        using (saves.BeginTransaction(forceCloudSave: true))
        {
            var now = clock.Now.toTimestamp();
            var partialProgress = diamonds.amount < CurrentLevelEconomy.capacity ? Math.Max(0, now - data.lastCollectTime) % MillisecondsPerDiamond : 0;
            (data.uncollectedDiamonds, data.lastCollectTime) = (0, (now - partialProgress) / 1000 * 1000);
            players.LocalPlayer!.CollectReward(diamonds, new(GameConsts.DailyDiamonds.GAME_SOURCE));
        }
        NotifyChanged();
        return diamonds;
    }

    /// Unlocks or upgrades the diamond mine. False if the player has too few diamonds.
    public bool TryUpgradeMine()
    {
        if (!CanUpgradeMine) return false;
        using (saves.BeginTransaction(forceCloudSave: true))
        {
            if (players.LocalPlayer?.SpendDiamonds(CurrentLevelEconomy.upgradeCost, GameConsts.DailyDiamonds.GAME_SOURCE) != true) return false;
            UpgradeMine();
        }
        NotifyChanged();
        return true;
    }

    /// Upgrades the diamond mine for free. The diamonds in it are kept, but the production of the next one starts again.
    public void UpgradeMine()
    {
        if (!CanUpgradeMine || Data is not { } data) return;
        (data.uncollectedDiamonds, data.lastCollectTime) = (GetMineDiamondsToCollect(), clock.Now.toRoundedTimestamp());
        data.mineLevel++;
        analytics.ReportDiamondMineUpgraded(data.mineLevel);
    }

    /// Corrects the time at which the diamond mine was last emptied if it is in the future, because the system clock was ahead. Otherwise the mine would
    /// produce nothing until then.
    void AdjustToClock()
    {
        if (Data is { } data && data.lastCollectTime - clock.Now.toTimestamp() > TimeSpan.MillisecondsPerDay)
            data.lastCollectTime = clock.Now.toRoundedTimestamp();
    }

    void GiveFreeUpgrade()
    {
        if (ActivePack is null || Data is not { didGetFreeUpgradeOnPurchase: false } data) return;
        using (saves.BeginTransaction(forceCloudSave: true))
        {
            UpgradeMine();
            data.didGetFreeUpgradeOnPurchase = true;
        }
    }

    void OnPlayerDailyPackUpdated(string packId)
    {
        if (!GameConsts.DailyDiamonds.ORDERED_PACK_IDS.Contains(packId)) return;
        GiveFreeUpgrade();
        NotifyChanged();
    }

    void NotifyChanged()
    {
        UpdateNotification();
        signals.TryFire(new DailyDiamondsChangedSignal());
    }

    void UpdateNotification()
    {
        const string id = GameConsts.DailyDiamonds.LocalNotifications.MINE_FULL_ID;
        notifications.ClearNotification(IDeviceNotificationsHelper.NOTIF_DAILY_REWARDS, id);
        if (GetSecondsUntilMineIsFull() is > 0 and var seconds)
            notifications.RegisterNotification(
                "LocalNotifications.DiamondMineFull.Message".Translate(), seconds,
                IDeviceNotificationsHelper.NOTIF_DAILY_REWARDS, id, "LocalNotifications.DiamondMineFull.Title".Translate());
    }

    /// The values of a mine's level. If a damaged save has a level that doesn't exist, those of the last level.
    DailyDiamondsEconomy.PerLevelData LevelAt(int level)
        => economy.DailyDiamondsEconomy.levelDatas is var levels && level < levels.Count ? levels[level] : levels[^1];
}
