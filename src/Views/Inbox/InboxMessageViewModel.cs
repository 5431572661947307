/*
 * Turns an ArenaMessage into what the inbox shows: titles, button texts, icon, age and full
 * content. Most properties read the message again on each access, so a changed claim state shows
 * up at the next read, while Rewards is taken once at construction. Claiming goes through the
 * InboxRewardClaimer. Factory holds the shared services and passes itself to each view model it
 * creates.
 */
using Engine.Typography;
using Game.Art;
using Game.Players;
using Game.Players.Messages;
using Game.Rewards;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Logging;
using static Game.Inbox.ArenaMessage;
using static Game.Wording.GameConsts.System.WhatsNewFormats;

namespace Game.Inbox;

/// A message in the inbox. Title and text can contain markup; names of other players are escaped.
public sealed class InboxMessageViewModel(ArenaMessage message, InboxMessageViewModel.Factory services)
{
    public ArenaMessage Message => message;
    public IReadOnlyList<PlayerReward> Rewards { get; } = message.Rewards;
    public bool ShouldDisplayAsClaimed => message.isClaimed;
    /// <summary>
    /// A message without rewards gives false even while it is unclaimed, so its popup button says
    /// OK instead of Claim.
    /// </summary>
    public bool HasUnclaimedRewards => !message.isClaimed && Rewards.Count > 0;
    public bool IsDeletedSoon => services.Inbox.ShouldWarnMessageBeDeletedSoon(message);
    public string RowButtonText => (message.type == Types.Rewards ? "General.Claim" : "Inbox.View").Translate();
    public string ClaimButtonText => (HasUnclaimedRewards ? "General.Claim" : "General.Ok").Translate();

    /// <summary>
    /// A timestamp ahead of the clock counts as zero: 5 seconds in the future gives an age of 0,
    /// not -5 seconds.
    /// </summary>
    public TimeSpan Age => TimeSpan.FromTicks(Math.Max(0, (services.Clock.Now - message.time.localTimeFromTimestamp()).Ticks));

    /// <summary>
    /// Types without a case of their own get the mail icon.
    /// </summary>
    public (string Icon, RgbColor Ground) Sign => message.type switch
    {
        Types.LeagueEnded => ("trophy", 0xFFE0A0),
        Types.GuildInvitation or Types.GuildJoinRequestAccepted or Types.GuildJoinRequestDeclined => ("guild", 0xC8D4FF),
        Types.Rewards => ("gift", 0xFFD0DC),
        Types.ClaimableAnnouncement => ("bell", 0xFFE9A8),
        _ => ("mail", 0xDCD0F4),
    };

    /// <summary>
    /// Guild invitations and ended leagues build their title from message data. Others use
    /// displayText, or the general rewards title if it is null or empty.
    /// </summary>
    public string MessageTitle => message.type switch
    {
        Types.GuildInvitation => "Guilds.InviteInboxTitle".Translate(GuildName),
        Types.LeagueEnded => GameConsts.LiveEvents.TOURNAMENT_INBOX_MESSAGE_TITLE(EventName?.TranslateIfKey()),
        _ => message.displayText is { Length: > 0 } title ? title : "Inbox.Rewards".Translate(),
    };

    PlaceholderValue GuildName => ("guildName", Markup.Literal(message.guildName ?? ""));
    PlaceholderValue Approver => ("approvingUserName", Markup.Literal(message.approvingUserName ?? ""));
    /// <summary>
    /// Looks up the live event whose id equals the message's cycle, and gives null if the player's
    /// data doesn't have it. A local player must exist by then.
    /// </summary>
    string? EventName => services.Players.LocalPlayer!.data.liveEventsData.Find(known => known.id == message.cycle)?.name;

    public void ClaimMessage() => services.Claims.Claim(message);

    /// Marks this inbox message as done when the player closes it, unless it contains rewards to claim.
    public void OnScreenClosing()
    {
        if (Rewards.Count == 0) ClaimMessage();
    }

    /// <summary>
    /// The path is checked before the type: first the marker for news about a version, then a URL,
    /// whose text is downloaded. Only for other paths does the type choose the text, so a
    /// LeagueEnded message with a URL shows the download and not its rank. A type without a case
    /// treats the path as a possible translation key.
    /// </summary>
    public async Task<string> LoadMessageContent()
    {
        var path = message.infoPath ?? "";
        if (path == PlayerMessagesManager.WHATS_NEW_INFO_PATH) return WhatsNew();
        // The prefix matches both http and https. A null result from the download leads to the
        // fallback text.
        if (path.StartsWith("http", StringComparison.Ordinal)) return await services.Downloads.TryDownload(path) ?? GetFallbackText();
        return message.type switch
        {
            Types.LeagueEnded => GameConsts.LiveEvents.TOURNAMENT_INBOX_MESSAGE_BODY(message.score.rank),
            Types.GuildJoinRequestAccepted => "Guilds.JoinRequestAcceptInboxMessage".Translate(Approver, GuildName),
            Types.GuildJoinRequestDeclined => "Guilds.JoinRequestDeclineInboxMessage".Translate(Approver, GuildName),
            _ => path.TranslateIfKey(),
        };
    }

    /// The text about a new version: one for the message's key if it exists, otherwise a general one.
    string WhatsNew() => message.key?.TryTranslate() ?? "Inbox.WhatsNewGenericText".Translate();

    string GetFallbackText()
    {
        // News about a version still has a text of its own without the download, so no warning is
        // logged. The comparison with true also covers a null key.
        if (message.key?.StartsWith(WHATS_NEW_BASE_KEY, StringComparison.Ordinal) == true) return WhatsNew();
        VududuzLogger.LogWarning("Could not load message text");
        return "Inbox.ErrorLoading".Translate();
    }

    /// <summary>
    /// The services that all view models share; each keeps a reference to this record instead of
    /// copies of its parts.
    /// </summary>
    public sealed record Factory(PlayerMessagesManager Inbox, InboxRewardClaimer Claims, IMessageTextDownloader Downloads,
        ILocalPlayerProvider Players, ITimeProvider Clock)
    {
        public InboxMessageViewModel Create(ArenaMessage message) => new(message, this);
    }
}
