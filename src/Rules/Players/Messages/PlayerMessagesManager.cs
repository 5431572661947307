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

/// The inbox of the player at this device. Orders from the server arrive here, too: they are carried out and never shown.
public sealed class PlayerMessagesManager(
    ILocalPlayerProvider players, ISaveGameService saves, IMessagesBackendServices backend,
    ITimeProvider clock, SystemMessageHandler orders, IAnalyticsManager analytics)
{
    public const int DaysKept = 7;
    public const string WHATS_NEW_INFO_PATH = "info.path.whats.new";

    static readonly TimeSpan lifetime = TimeSpan.FromDays(DaysKept);
    static readonly TimeSpan warning = TimeSpan.FromDays(1);
    readonly HashSet<string> acknowledging = [];
    readonly InboxClaimDiagnostics diagnostics = new();

    public event Action? onMessageListUpdated;

    public IReadOnlyList<ArenaMessage> Messages => Data.msgCache;

    /// Home asks in every frame, so it leaves no garbage. What the open inbox would throw away calls nobody.
    public bool HasUnclaimedMessages
    {
        get
        {
            foreach (var message in Data.msgCache)
                if (IsShown(message) && !message.isClaimed && !IsOutdated(message)) return true;
            return false;
        }
    }

    IPlayer Player => players.LocalPlayer ?? throw new InvalidOperationException("The inbox belongs to a player, and there is none yet.");
    PlayerData Data => Player.data;
    List<string> ClaimedButUnknownToTheServer => Data.unackedClaimedMsgKeys ??= [];

    /// The unclaimed ones first, the newest first.
    public List<ArenaMessage> GetInboxMessages()
        => [.. Data.msgCache.Where(IsShown).OrderBy(message => message.isClaimed).ThenByDescending(message => message.time)];

    public bool ShouldWarnMessageBeDeletedSoon(ArenaMessage message) => !message.isClaimed && !WasPaidFor(message) && Age(message) > lifetime - warning;

    public bool AddMessageToCache(ArenaMessage message, bool increaseActionCounter)
    {
        var key = message.key ?? "";
        if (ClaimedButUnknownToTheServer.Contains(key))
        {
            _ = Acknowledge(key);
            return false;
        }
        if (Age(message) >= lifetime || Data.msgCache.Exists(known => known.key == key)) return false;
        if (message is { type: ArenaMessage.Types.GuildInvitation, approvingUserId: { Length: > 0 } sender } && Player.WasOnlinePlayerMuted(sender))
            return false;

        Data.msgCache.Add(message);
        if (increaseActionCounter) Data.actionsCounter++;
        if (message.type == ArenaMessage.Types.SystemMessage)
        {
            orders.Execute(message, Player);
            saves.Save();
        }
        Tell();
        return true;
    }

    /// Giving the message's rewards is the caller's part, within the same transaction. Who claims many tells, saves and marks them afterwards.
    public void ClaimMessage(ArenaMessage message, bool shouldNotifyAndSave = true, bool deferRemoteMark = false)
    {
        if (message.isClaimed) return;
        // a claim of many letters goes on: else the gifts of those before this one would be lost
        SafeInvoker.Run(() => Report(message));
        message.isClaimed = true;
        Data.actionsCounter++;
        if (message.type == ArenaMessage.Types.Rewards) Data.msgCache.Remove(message);
        if (IsFromServer(message) && !ClaimedButUnknownToTheServer.Contains(message.key!)) ClaimedButUnknownToTheServer.Add(message.key!);
        if (shouldNotifyAndSave) NotifyMessageListUpdatedAndSave();
        if (!deferRemoteMark) MarkMessageAsCollectedRemotely(message);
    }

    public void MarkMessageAsCollectedRemotely(ArenaMessage message)
    {
        if (IsFromServer(message)) _ = Acknowledge(message.key!);
    }

    /// Once for each version.
    public void AddWhatsNewMessage()
    {
        var version = GameConsts.System.APP_VERSION.ToString();
        var title = "Inbox.WhatsNew".Translate(("appVersion", version));
        AddAnnouncement(string.Format(WHATS_NEW_FORMAT, version), title, WHATS_NEW_INFO_PATH, RewardsForAppVersion(version));
    }

    /// Only the open inbox throws old letters away: the last welcome may still lie there, and would keep this one out.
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
        Tell();
    }

    /// Removes old letters: those that the server still holds only once it knows. What the player has paid for waits as long as it takes.
    public void ClearOldMessages()
    {
        var old = Data.msgCache.FindAll(IsOutdated);
        foreach (var message in old.Where(IsFromServer)) _ = Acknowledge(message.key!, thenForget: true);
        if (Data.msgCache.RemoveAll(message => old.Contains(message) && !IsFromServer(message)) > 0) Tell();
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

    /// Tells the server of a claim as soon as that is safe on the disk, and again whenever the server delivers the message again.
    async Task Acknowledge(string key, bool thenForget = false)
    {
        if (!acknowledging.Add(key)) return;
        try
        {
            await saves.SaveDurably();
            if (await backend.MarkMessageAsCollected(key) is { IsOk: false, Error.code: not IMessagesBackendServices.UnknownMessage }) return;
            ClaimedButUnknownToTheServer.Remove(key);
            if (Data.msgCache.Find(message => message.key == key) is not { } message) return;
            message.isDeletionAllowed = true;
            if (thenForget) ClearMessage(message);
        }
        catch (Exception e) { VududuzLogger.LogReportedException(e, nameof(PlayerMessagesManager)); }
        finally { acknowledging.Remove(key); }
    }

    /// Never by a clock that may stand ahead: unclaimed gifts would go as well.
    bool IsOutdated(ArenaMessage message) => Age(message) > lifetime && clock.GuessedSince == null && !WasPaidFor(message);

    TimeSpan Age(ArenaMessage message) => clock.Now - message.time.localTimeFromTimestamp();

    /// A listener that fails must not stop whoever writes a letter: he marks afterwards what it brings, so that it isn't sent again.
    void Tell() => SafeInvoker.Run(() => onMessageListUpdated?.Invoke());

    static bool IsFromServer(ArenaMessage message) => !message.isDeletionAllowed && !message.isClientMessage;

    static bool WasPaidFor(ArenaMessage message) => message.key is { } key
        && (key.StartsWith(IAPCollector.DELAYED_PURCHASE_MSG_KEY_PREFIX, StringComparison.Ordinal)
            || key.StartsWith(GuildShopDiamondPurchaseController.LETTER_KEY_PREFIX, StringComparison.Ordinal));

    static bool IsShown(ArenaMessage message) => Enum.IsDefined(message.type) && message.type != ArenaMessage.Types.SystemMessage;
}
