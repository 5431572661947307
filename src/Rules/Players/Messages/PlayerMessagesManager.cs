using Game.Analytics;
using Game.Guilds.GuildShop;
using Game.Inbox;
using Game.Rewards;
using Game.Saves;
using Game.Shop;
using Game.StaticData.Economy;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Diagnostics;
using Infrastructure.Localization;
using Infrastructure.Logging;
using static Game.Wording.GameConsts.System.WhatsNewFormats;

namespace Game.Players.Messages;

/// The inbox of the local player. System messages are executed immediately and never shown.
public sealed class PlayerMessagesManager(
    ILocalPlayerProvider players, ISaveGameService saves, IMessagesBackendServices backend,
    ITimeProvider clock, SystemMessageHandler systemMessages, IAnalyticsManager analytics)
{
    public const int DaysKept = 7;
    const int ClaimsKept = 500;
    public const string WHATS_NEW_INFO_PATH = "info.path.whats.new";

    static readonly TimeSpan lifetime = TimeSpan.FromDays(DaysKept);
    static readonly TimeSpan warning = TimeSpan.FromDays(1);
    readonly HashSet<string> acknowledging = [];
    readonly InboxClaimDiagnostics diagnostics = new();

    public event Action? onMessageListUpdated;

    public IReadOnlyList<ArenaMessage> Messages => Data.msgCache;

    /// True if there are unclaimed messages. Called in every frame, so it doesn't allocate. Ignores outdated messages, which are deleted when the inbox is
    /// opened.
    public bool HasUnclaimedMessages
    {
        get
        {
            foreach (var message in Data.msgCache)
                if (IsShown(message) && !message.isClaimed && !IsOutdated(message)) return true;
            return false;
        }
    }

    PlayerData Data => players.Player.data;
    List<string> UnacknowledgedClaims => Data.unackedClaimedMsgKeys ??= [];

    /// The messages that the inbox shows: unclaimed ones first, then by age, the newest first.
    public List<ArenaMessage> GetInboxMessages()
        => [.. Data.msgCache.Where(IsShown).OrderBy(message => message.isClaimed).ThenByDescending(message => message.time)];

    public bool ShouldWarnMessageBeDeletedSoon(ArenaMessage message) => !message.isClaimed && !WasPaidFor(message) && Age(message) > lifetime - warning;

    public bool AddMessageToCache(ArenaMessage message, bool increaseActionCounter)
    {
        var key = message.key ?? "";
        if (UnacknowledgedClaims.Contains(key) || Data.claimedMessageKeys.Contains(key))       // a restored world sends messages again
        {
            _ = Acknowledge(key);
            return false;
        }
        if (Age(message) >= lifetime || Data.msgCache.Exists(known => known.key == key)) return false;
        if (message is { type: ArenaMessage.Types.GuildInvitation, approvingUserId: { Length: > 0 } sender } && players.Player.WasOnlinePlayerMuted(sender))
            return false;

        Data.msgCache.Add(message);
        if (increaseActionCounter) Data.actionsCounter++;
        if (message.type == ArenaMessage.Types.SystemMessage)
        {
            systemMessages.Execute(message, players.Player);
            saves.Save();
        }
        NotifyListUpdated();
        return true;
    }

    /// Marks a message as claimed. The caller must give the rewards, in the same transaction. When claiming several messages, the caller can also notify,
    /// save and inform the server once at the end.
    public void ClaimMessage(ArenaMessage message, bool shouldNotifyAndSave = true, bool deferRemoteMark = false)
    {
        if (message.isClaimed) return;
        // must not throw, since claiming several messages would otherwise stop and lose rewards that are already claimed
        SafeInvoker.Run(() => Report(message));
        message.isClaimed = true;
        Data.actionsCounter++;
        if (message.type == ArenaMessage.Types.Rewards) Data.msgCache.Remove(message);
        if (IsFromServer(message)) RememberClaim(message.key!);
        if (shouldNotifyAndSave) NotifyMessageListUpdatedAndSave();
        if (!deferRemoteMark) MarkMessageAsCollectedRemotely(message);
    }

    void RememberClaim(string key)
    {
        if (!UnacknowledgedClaims.Contains(key)) UnacknowledgedClaims.Add(key);
        Data.claimedMessageKeys.Add(key);
        Data.claimedMessageKeys.RemoveRange(0, Math.Max(0, Data.claimedMessageKeys.Count - ClaimsKept));
    }

    public void MarkMessageAsCollectedRemotely(ArenaMessage message)
    {
        if (IsFromServer(message)) _ = Acknowledge(message.key!);
    }

    /// Adds a message about what is new, once per version of the game.
    public void AddWhatsNewMessage()
    {
        var version = GameConsts.System.APP_VERSION.ToString();
        var title = "Inbox.WhatsNew".Translate(("appVersion", version));
        AddAnnouncement(string.Format(WHATS_NEW_FORMAT, version), title, WHATS_NEW_INFO_PATH, RewardsForAppVersion(version));
    }

    /// Adds a message that welcomes a returning player. Removes the previous one first, since its key would block the new one, and outdated messages are only
    /// deleted when the inbox is opened.
    public void AddWelcomeBackMessage(WelcomeBackData welcome)
    {
        Data.msgCache.RemoveAll(message => message.key == welcome.WelcomeBackMessageKey);
        AddAnnouncement(welcome.WelcomeBackMessageKey, welcome.WelcomeBackDisplayText.Translate(),
            welcome.WelcomeBackMessage.Translate(), welcome.WelcomeBackRewards);
    }

    public void ClearMessage(ArenaMessage message)
    {
        Data.msgCache.Remove(message);
        NotifyMessageListUpdatedAndSave();
    }

    public void NotifyMessageListUpdatedAndSave()
    {
        saves.Save();
        NotifyListUpdated();
    }

    /// Deletes outdated messages, except for purchased items. Messages from the server are only deleted after the server was informed, since it would
    /// otherwise send them again.
    public void ClearOldMessages()
    {
        var old = Data.msgCache.FindAll(IsOutdated);
        foreach (var message in old.Where(IsFromServer)) _ = Acknowledge(message.key!, thenForget: true);
        if (Data.msgCache.RemoveAll(message => old.Contains(message) && !IsFromServer(message)) > 0) NotifyListUpdated();
    }

    void AddAnnouncement(string key, string title, string text, IEnumerable<PlayerReward> rewards) => AddMessageToCache(new(key)
    {
        type = ArenaMessage.Types.Announcement,
        time = clock.Now.toTimestamp(),
        displayText = title,
        infoPath = text,
        rewards = [.. rewards.Select(reward => reward.GetCopy())],
    }, increaseActionCounter: false);

    void Report(ArenaMessage message)
    {
        if (diagnostics.TryBuildReport(message, Data.msgCache.Contains(message), (int)Age(message).TotalSeconds) is not { } report) return;
        BugsnagWrapper.Breadcrumb(InboxClaimDiagnostics.EVENT_NAME);
        analytics.ReportGenericEvent(InboxClaimDiagnostics.EVENT_NAME, report);
    }

    /// Informs the server that the player has claimed the rewards of this inbox message, after the claim is saved. Repeated whenever the server sends the
    /// message again. With thenForget, the message is then removed from the inbox.
    async Task Acknowledge(string key, bool thenForget = false)
    {
        if (!acknowledging.Add(key)) return;
        try
        {
            await saves.SaveDurably();
            if (await backend.MarkMessageAsCollected(key) is { IsOk: false, Error.code: not IMessagesBackendServices.UnknownMessage }) return;
            UnacknowledgedClaims.Remove(key);
            if (Data.msgCache.Find(message => message.key == key) is not { } message) return;
            message.isDeletionAllowed = true;
            if (thenForget) ClearMessage(message);
        }
        catch (Exception e) { VududuzLogger.LogReportedException(e, nameof(PlayerMessagesManager)); }
        finally { acknowledging.Remove(key); }
    }

    /// True if the message is so old that it can be deleted. Never true while the exact time is unknown: if the clock was ahead, unclaimed rewards would be
    /// deleted.
    bool IsOutdated(ArenaMessage message) => Age(message) > lifetime && clock.GuessedSince == null && !WasPaidFor(message);

    TimeSpan Age(ArenaMessage message) => clock.Now - message.time.localTimeFromTimestamp();

    /// Notifies listeners that the inbox has changed. An exception in one must not stop the caller, who still has to mark the message's rewards as given.
    void NotifyListUpdated() => SafeInvoker.Run(() => onMessageListUpdated?.Invoke());

    static bool IsFromServer(ArenaMessage message) => !message.isDeletionAllowed && !message.isClientMessage;

    static bool WasPaidFor(ArenaMessage message) => message.key is { } key
        && (key.StartsWith(IAPCollector.DELAYED_PURCHASE_MSG_KEY_PREFIX, StringComparison.Ordinal)
            || key.StartsWith(GuildShopDiamondPurchaseController.LETTER_KEY_PREFIX, StringComparison.Ordinal));

    static bool IsShown(ArenaMessage message) => Enum.IsDefined(message.type) && message.type != ArenaMessage.Types.SystemMessage;
}
