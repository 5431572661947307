using Game.Inbox;
using Game.Missions;
using Game.Rewards;
using Infrastructure.Clocks;

namespace Game.Players;

public static class LocalPlayerExtensions
{
    const int INN_QUEST_ID = 3;

    extension(IPlayer player)
    {
        /// True for the local player. False for temporary copies that fight a battle.
        public bool isMainLocalPlayer => player.savedData != null;

        /// The user id that is part of the seeds for random results. Without a login, the last account that has used this save, or null if none has.
        public string? RandomSeedId => player.UserId ?? player.data.userIDsHistory.LastOrDefault();

        public bool CanStartPrestige => !player.HasMoreLevels && !player.DisplayProgress.HasMoreLevels;
        public bool IsPrestiged => player.data.prestige > 0;
        public int Prestige => player.data.prestige;
        public int PrestigeLevel => player.IsPrestiged ? player.data.prestigeLevel : 0;
        public int DisplayLevel => player.DisplayProgress.Level;

        public int daysSinceStartedPlaying => DaysSince(player.data.playingStartTime);
        public int daysSinceSave => DaysSince(player.data.lastSaveTime);
        public int daysSinceWelcomeBackReward => DaysSince(player.data.lastWelcomeBackRewardTime);

        public bool WasOnlinePlayerMuted(string userId) => player.data.mutePlayers.Contains(userId);
        public long GuildJoinLockStartRoundedTimestamp => player.data.guildJoinLockStartRoundedTimestamp;
        public bool DidShowWelcomeMessageForGuild(string? guildId) => player.data.shownWelcomeMessageForGuildId == guildId;
        public void SetWelcomeMessageShownForGuild(string? guildId) => player.data.shownWelcomeMessageForGuildId = guildId;
        public bool DidShowGlobalChatRules() => player.data.didShowGlobalChatRules;
        public void SetGlobalChatRulesShown() => player.data.didShowGlobalChatRules = true;
        public void UpdateGlobalChatMessageLastReadTime(long lastReadTime) => player.data.globalChatMessageLastReadTimestamp = lastReadTime;

        public string? CoreSegment
        {
            get => player.data.coreSegment;
            set => player.data.coreSegment = value;
        }

        /// Adds a message from the game itself to the inbox.
        public void AddMessageToPlayer(
            string key, string title, string content, PlayerReward[]? rewards = null, ArenaMessage.Types messageType = ArenaMessage.Types.Announcement) =>
            player.AddMessageToCache(new(key)
            {
                type = messageType,
                time = GameClock.Current.Now.toRoundedTimestamp(),
                displayText = title,
                infoPath = content,
                rewards = rewards
            });

        /// Returns an id that no other inbox message of the player uses: the given one, with a number added if necessary. Needed since an event can end
        /// twice, if the system clock was wrong.
        public string NextMessageKey(string id)
        {
            var key = id;
            for (var number = 2; player.data.msgCache.Exists(message => message.key == key); number++) key = $"{id}_{number}";
            return key;
        }

        public QuestProgress GetQuestProgress(int questID)
        {
            var quests = player.data.playerQuestsProgress;
            if (quests.Find(quest => quest.questID == questID) is { } progress) return progress;
            quests.Add(new() { questID = questID });
            return quests[^1];
        }

        public IEnumerable<QuestProgress> GetInProgressQuests() => player.data.playerQuestsProgress.Where(quest => quest.status == QuestStatus.InProgress);
        public IEnumerable<QuestProgress> GetActiveQuests()
            => player.data.playerQuestsProgress.Where(quest => quest.status is QuestStatus.InProgress or QuestStatus.Completed);
        public bool IsInnAllowed => player.data.playerQuestsProgress.Exists(quest => quest.questID == INN_QUEST_ID && quest.status >= QuestStatus.Completed);
    }

    static int DaysSince(long timestamp) => (int)timestamp.LocalTimeSpanSinceTimestamp().TotalDays;
}
