/*
 * Moves quests from one status to the next, and stores muted players and the last read time of the
 * guild chat in the saved data. StartQuest and ClaimQuest share Advance and differ in the statuses
 * and the event they pass to it.
 */
using Game.Missions;

namespace Game.Players;

public partial class Player
{
    public event Action<int>? onPlayerStartedQuest;
    public event Action<int>? onPlayerClaimedQuest;
    public event Action? onOnlinePlayerMuteChanged;
    public event Action? OnGuildMessageLastReadTimeChanged;

    public bool StartQuest(int questID) => Advance(questID, QuestStatus.NotStarted, QuestStatus.InProgress, onPlayerStartedQuest);
    public bool ClaimQuest(int questID) => Advance(questID, QuestStatus.Completed, QuestStatus.Claimed, onPlayerClaimedQuest);

    public void MuteOnlinePlayer(string userId, bool toMute)
    {
        if (!data.mutePlayers.Remove(userId) && toMute) data.mutePlayers.Add(userId);
        onOnlinePlayerMuteChanged?.Invoke();
    }

    public void UpdateGuildMessageLastReadTime(long lastReadTime)
    {
        data.guildChatMessageLastReadTimestamp = lastReadTime;
        OnGuildMessageLastReadTimeChanged?.Invoke();
    }

    /// <summary>
    /// Returns false and raises nothing if the quest doesn't have the status `from`, so claiming
    /// the same quest twice succeeds once.
    /// </summary>
    bool Advance(int questID, QuestStatus from, QuestStatus to, Action<int>? listeners)
    {
        var progress = this.GetQuestProgress(questID);
        if (progress.status != from) return false;
        // Set before the listeners run, so that they find the new status.
        progress.status = to;
        listeners?.Invoke(questID);
        return true;
    }
}
