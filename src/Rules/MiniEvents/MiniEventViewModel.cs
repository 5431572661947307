/*
 * Presents one running mini event to the user interface, and combines its definition with its
 * saved record and the shared services. Most properties are worked out anew on each access, so
 * listeners only need OnRefreshNeeded to know when to read them again; changes of quests, shop
 * offers and the sticker album raise it. Clicks and claims are written to the record, and signals
 * tell the rest of the game about them. An instance subscribes to services in its constructor, so
 * its owner must dispose it when the event ends.
 */
using Game.Battles.Map;
using Game.Characters;
using Game.Dungeons;
using Game.Missions;
using Game.Missions.Templates;
using Game.Offers;
using Game.Offers.Panels;
using Game.Players;
using Game.PlayModes;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Saves;
using Game.StaticData;
using Game.Stickers;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.MiniEvents;

/// A running mini event, with its saved data, quests, offers, seasonal boss and sticker album.
public sealed class MiniEventViewModel : IMiniEventViewModel, IDisposable
{
    const int SecondsInDay = 24 * 60 * 60;

    readonly Neighbours services;
    readonly MiniEventDataObject data;
    /// <summary>
    /// The same object as in the player's saved data, so changes made to it elsewhere, such as a
    /// moved end, show up here at once.
    /// </summary>
    readonly MiniEventSaveData saveData;
    readonly bool isSeasonal;
    /// <summary>
    /// The timer that refreshes the badges and tooltip one day before the end. Null if the event
    /// isn't seasonal.
    /// </summary>
    readonly long? lastDay;
    /// <summary>
    /// Only kept in memory, so the warning can appear again after the game is restarted. The
    /// tooltip for the start is remembered in the save instead.
    /// </summary>
    bool didInteractWithSeasonEndingSoonTooltip;

    /// The services needed by every mini event.
    public sealed record Neighbours(
        ITimeProvider Clock, ISaveGameService Saves, IProjectContextSignalBus Signals, IPlayerSideQuestManager Quests, ILocalPlayerProvider Players,
        IPlayerShardsManager Shards, IOffersManager Offers, IEventScheduler Scheduler, IStickerAlbumManager Albums);

    /// <summary>
    /// The record must already have its end, since the timer for the last day is calculated from
    /// it.
    /// </summary>
    public MiniEventViewModel(Neighbours services, MiniEventDataObject data, MiniEventSaveData saveData, bool isSeasonal)
    {
        (this.services, this.data, this.saveData, this.isSeasonal) = (services, data, saveData, isSeasonal);
        services.Quests.OnSideQuestClaimed += HandleSideQuestClaimed;
        services.Quests.OnSideQuestComplete += HandleSideQuestComplete;
        services.Offers.OnShopOffersRefreshed += HandleShopOffersRefreshed;
        services.Albums.AlbumChanged += HandleStickerAlbumChanged;
        if (isSeasonal) lastDay = services.Scheduler.Schedule(new(End.AddDays(-1), RefreshNotifications));
    }

    public event Action? OnRefreshNeeded;
    public event Action? OnHideTooltipNeeded;

    public SideQuestType Type => data.Type;
    public string LocalizedTitle => data.TitleLocalizationKey.Translate();
    public string LocalizedDescription => data.DescriptionLocalizationKey.Translate();
    public string BubbleIcon => data.BubbleIcon;
    public BattleScenery Scenery => data.Scenery;
    public string Host => data.Host;
    public string AnalyticsName => data.AnalyticsEventName;
    public string PlayModePanelSprite => data.PlayModePanelSprite;
    public bool ShouldShowAnnouncement => data.ShouldShowAnnouncement;
    public RovuvodeType? SeasonalBossType => data.SeasonalBossType;
    /// <summary>
    /// Seasonal events and those with a boss stay until their time is up, so that the player can
    /// still use the rest of their content after claiming the final reward.
    /// </summary>
    public bool ShouldEndWhenAllQuestsClaimed => data is { TriggerCondition: not MiniEventTriggerCondition.SeasonControlled, HasSeasonalBoss: false };
    public bool WasFinalized => saveData.didFinalize;
    public bool DidVisitSeasonalBoss => saveData.didVisitSeasonalBoss;

    public bool ShouldShowEventStartedTooltip => !saveData.didInteract;
    public bool ShouldShowTooltip => ShouldShowEventStartedTooltip || ShouldShowSeasonEndingSoonTooltip;
    /// <summary>
    /// The tooltip for the start comes first. The warning about the season's end requires
    /// didInteract, so the two are never due together.
    /// </summary>
    public string TooltipText => ShouldShowEventStartedTooltip
        ? "minievent.event.started".Translate() : ShouldShowSeasonEndingSoonTooltip ? "MiniEvent.Event.SeasonEnding".Translate() : "";

    /// True if the player must be warned that his eggs of this season can soon no longer be hatched.
    public bool ShouldShowSeasonEndingSoonTooltip =>
        isSeasonal && saveData.didInteract && !didInteractWithSeasonEndingSoonTooltip && GetTimeRemainingSeconds() <= SecondsInDay
        && services.Players.LocalPlayer?.data.consumableItems.Any(item => ConsumableItemSystem.IsSeasonalDragonSummonCurrency(item.itemID)) is true;

    /// <summary>
    /// Events without offers of their own also show the offers from the server, even if they are
    /// marked as local.
    /// </summary>
    public IReadOnlyList<IOfferPanelViewModel> OfferPanelViewModels =>
        data is { IsLocalOffer: true, OfferIds: { Count: > 0 } ids }
            ? services.Offers.GetMiniEventOffersByIds(ids) : services.Offers.TryGetCurrentlyRunningRemoteMiniEventOffers();

    public bool ShowsStickerAlbum => isSeasonal && services.Albums.OpenAlbum != null;

    /// The reward for completing all quests of the event. If the player already has the dragon that it gives, he gets shards instead.
    public CompleteAllMissionsConfig? CompleteAllMissionsConfig => data.Missions?.CompleteAllMissionsConfig is not { } all ? null
        : new()
        {
            Description = all.Description,
            Rewards = [.. all.Rewards.Select((reward, index) => index == 0 && TryGetOwnedDragon(reward) is { } dragon
            ? PlayerReward.PlayerShardReward(dragon.id, services.Shards.GetShardsCost(dragon)) : reward)]
        };

    /// <summary>
    /// A collectable offer wins over everything else. Otherwise, the exclamation mark appears if a
    /// quest has an unclaimed reward, or if the rewards of all quests were claimed but the final
    /// one wasn't.
    /// </summary>
    public MiniEventBadgeKind? MiniEventQuestsNotificationType =>
        OfferPanelViewModels.Any(panel => panel is OfferPanelViewModel { ShouldShowCollectButton: true }) ? MiniEventBadgeKind.Reward
        : !DidClaimCompleteAllMissions && services.Quests.DidClaimAllRewards(Type) || services.Quests.HasUnclaimedRewards(Type) ? MiniEventBadgeKind.Exclamation
        : null;

    public MiniEventBadgeKind? StickerAlbumNotificationType
    {
        get
        {
            if (!ShowsStickerAlbum) return null;
            var (albums, album) = (services.Albums, services.Albums.ActiveAlbum!.AlbumId);
            if (albums.GetPendingPackCount(album) > 0 || albums.GetClaimableSetCount(album) > 0) return MiniEventBadgeKind.Reward;
            var hasNews = albums.ShouldBadgeJokers(album) || albums.ShouldBadgeVault(album) || albums.ShouldBadgeNewStickers(album);
            return hasNews ? MiniEventBadgeKind.Exclamation : null;
        }
    }

    public MiniEventBadgeKind? SeasonalBossNotificationType => data.HasSeasonalBoss && !DidVisitSeasonalBoss ? MiniEventBadgeKind.Exclamation : null;

    /// <summary>
    /// A reward in either tab wins. After that check only exclamation marks can be left, so the
    /// first tab that has one decides: quests, then album, then boss.
    /// </summary>
    public MiniEventBadgeKind? BubbleNotificationType
    {
        get
        {
            var (quests, album) = (MiniEventQuestsNotificationType, StickerAlbumNotificationType);
            return quests is MiniEventBadgeKind.Reward || album is MiniEventBadgeKind.Reward ? MiniEventBadgeKind.Reward
                : quests ?? album ?? SeasonalBossNotificationType;
        }
    }

    /// <summary>
    /// Setting the same value again does nothing, so the signal is fired once per claim. The signal
    /// lets MiniEventsManager end the event early. When the finalizer sets this property, the event
    /// is already marked as finalized, and the manager ignores the signal.
    /// </summary>
    public bool DidClaimCompleteAllMissions
    {
        get => saveData.didClaimCompleteAllMissions;
        set
        {
            if (value == saveData.didClaimCompleteAllMissions) return;
            saveData.didClaimCompleteAllMissions = value;
            services.Saves.Save();
            if (value) SafeInvoker.Run(() => services.Signals.TryFire(new MiniEventAllMissionsClaimedSignal(this)));
        }
    }

    public DateTime End => saveData.endtimeStamp.localTimeFromTimestamp();
    public long GetTimeRemainingSeconds() => saveData.endtimeStamp.LocalSecondsUntilTimestamp(services.Clock);
    public bool IsOfData(MiniEventDataObject other) => other.Type == Type;
    public void RefreshNotifications() => OnRefreshNeeded?.Invoke();
    /// <summary>
    /// Doesn't save by itself; the finalizer calls it within a save transaction. The later end is
    /// cleared because a finalized event no longer needs it.
    /// </summary>
    public void MarkAsFinalized() => (saveData.didFinalize, saveData.laterEndTimestamp) = (true, 0);

    public void MarkSeasonalBossVisited()
    {
        saveData.didVisitSeasonalBoss = true;
        services.Signals.TryFire(new PlayModeUpdatedSignal(PlayModeType.SeasonalBoss));
    }

    public void OnBubbleClicked()
    {
        OnTooltipClicked();
        services.Signals.TryFire(new ShowMiniEventScreenSignal(this));
    }

    /// <summary>
    /// Dismisses only the tooltip that is showing. The first click is saved as an interaction, and
    /// only a later one can dismiss the warning about the season's end. Both events are raised even
    /// if no tooltip was visible.
    /// </summary>
    public void OnTooltipClicked()
    {
        if (!saveData.didInteract)
        {
            saveData.didInteract = true;
            services.Saves.Save();
        }
        else if (ShouldShowSeasonEndingSoonTooltip) didInteractWithSeasonEndingSoonTooltip = true;
        OnRefreshNeeded?.Invoke();
        OnHideTooltipNeeded?.Invoke();
    }

    /// <summary>
    /// Looks at the quests' own rewards, at those of their later goals, and at the final reward.
    /// For a quest at level 1 with four goals, the later goals are the third and fourth, as the
    /// first two are skipped. Once the final reward is claimed, nothing is left to win.
    /// </summary>
    public bool HasUnclaimedMatchingRewards(Predicate<PlayerReward>? isWanted) =>
        isWanted != null && !DidClaimCompleteAllMissions
        && (services.Quests.HasQuestsWithMatchingReward(Type, isWanted) || ComingRewards.Any(reward => isWanted(reward))
            || CompleteAllMissionsConfig?.Rewards.Any(reward => isWanted(reward)) is true);

    /// The rewards of all later goals of the event's quests, after the current ones.
    IEnumerable<PlayerReward> ComingRewards =>
        from quest in services.Quests.GetActiveSideQuests(Type, [])
        from goal in services.Quests.GetMissionBySideQuest(quest)?.Goals.Skip(quest.level + 1) ?? []
        from reward in goal.rewards ?? []
        select reward;

    /// <summary>
    /// Without this, the services would keep calling an event that has ended, and would keep it in
    /// memory. The timer for the last day only exists for seasonal events.
    /// </summary>
    public void Dispose()
    {
        services.Quests.OnSideQuestClaimed -= HandleSideQuestClaimed;
        services.Quests.OnSideQuestComplete -= HandleSideQuestComplete;
        services.Offers.OnShopOffersRefreshed -= HandleShopOffersRefreshed;
        services.Albums.AlbumChanged -= HandleStickerAlbumChanged;
        if (lastDay is { } timer) services.Scheduler.Remove(timer);
    }

    /// <summary>
    /// Returns null unless the reward is a dragon whose base id matches one that the player owns.
    /// Used for the first reward of the final prize, which is then replaced by shards.
    /// </summary>
    Characters.Definitions.CharacterBaseData? TryGetOwnedDragon(PlayerReward reward) =>
        reward.IsCharacterReward && DataLoader.GetCharactersBaseDataByID(reward.itemId) is { IsDragon: true } dragon
        && services.Players.LocalPlayer?.AllDragons.Any(owned => owned.BaseId == dragon.id) is true ? dragon : null;

    /// <summary>
    /// A claim needs the same refresh as a completion. The two added arguments are ignored by the
    /// handler.
    /// </summary>
    void HandleSideQuestClaimed(SideQuest quest) => HandleSideQuestComplete(quest, null, 0);

    void HandleSideQuestComplete(SideQuest quest, string? subdivision, int increase)
    {
        if (quest.type == Type) RefreshNotifications();
    }

    /// <summary>
    /// Refreshes on each change of the shop, since a collectable offer changes the badge.
    /// </summary>
    void HandleShopOffersRefreshed(IReadOnlyList<IBaseOfferPanelViewModel> panels) => RefreshNotifications();

    void HandleStickerAlbumChanged(int albumId)
    {
        if (ShowsStickerAlbum) RefreshNotifications();
    }
}
