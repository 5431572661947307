using Game.Inbox;
using Game.Players;
using Game.Rewards;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.LiveEvents;

/// Creates the inbox messages about live events: with missed rewards after an event's end, and about points that the server knows but this device doesn't.
static class LiveEventInboxMessages
{
    extension(IPlayer player)
    {
        public bool DoesPlayerAlreadyHaveMessage(string key) => player.data.msgCache.Exists(message => message.key == key);

        /// Sends the unclaimed rewards of an ended event to the player's inbox. True if a message with this key was sent now or before.
        public bool SendMissedRewards(string key, string? eventName, IEnumerable<PlayerReward> rewards,
            ITimeProvider clock, string errorMessage, string errorKey)
        {
            var message = new ArenaMessage(key)
            {
                displayText = "Inbox.Message.Event.MissedRewards.Title".Translate(("eventName", eventName ?? "")),
                infoPath = "Inbox.Message.MiniEvent.MissedRewards.Body".Translate(),
                type = ArenaMessage.Types.ClaimableAnnouncement,
                time = clock.Now.toRoundedTimestamp(),
                rewards = [.. rewards],
            };
            if (player.AddMessageToCache(message) || player.DoesPlayerAlreadyHaveMessage(key)) return true;
            VududuzLogger.LogReportedErrorOnce(errorMessage, errorKey);
            return false;
        }

        /// Tells the player by an inbox message that the server knows of more points in an event than this device. `termPrefix` is the common beginning of
        /// the localization keys of its title and text. False if he already has a message with the same key, so that none was sent.
        public bool SendPointsBehind(string key, string termPrefix, string? eventName, int missing, ITimeProvider clock)
            => !player.DoesPlayerAlreadyHaveMessage(key) && player.AddMessageToCache(new(key)
            {
                displayText = $"{termPrefix}.Title".Translate(),
                infoPath = $"{termPrefix}.Body".Translate(("eventName", eventName ?? ""), ("points", missing)),
                type = ArenaMessage.Types.Announcement,
                time = clock.Now.toRoundedTimestamp(),
            });
    }
}
