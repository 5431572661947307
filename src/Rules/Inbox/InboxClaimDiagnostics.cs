/*
 * Counts claims for the current session, in total and for each message key, and turns a claimed
 * message into an analytics report. TryBuildReport updates both counts first and then decides
 * whether to report, so claims that aren't reported still count. The counts live only in this
 * object, and the caller has to send the dictionary that it gets.
 */
using Game.Rewards;

namespace Game.Inbox;

/// Reports to analytics whether messages are claimed repeatedly. The more messages are claimed, the fewer reports are sent.
sealed class InboxClaimDiagnostics
{
    public const string EVENT_NAME = "InboxMessageClaimed";
    const int MAX_PLAIN_REPORTS_PER_SESSION = 20, MAX_TRACKED_KEYS = 500, MAX_REWARDS_SUMMARY_LENGTH = 200;

    readonly Dictionary<string, int> claimsPerKey = [];
    int sessionClaims;

    /// Creates the analytics report about a claimed message. Null if this one isn't reported, to limit the number of reports.
    public Dictionary<string, object?>? TryBuildReport(ArenaMessage message, bool wasInMessageCache, int messageAgeSeconds)
    {
        var key = message.key ?? "";
        // Limits memory: a new key that arrives while 500 are tracked empties the dictionary, so
        // every key counts from 1 again. The session's total is kept.
        if (claimsPerKey.Count >= MAX_TRACKED_KEYS && !claimsPerKey.ContainsKey(key)) claimsPerKey.Clear();
        var keyClaims = claimsPerKey[key] = claimsPerKey.GetValueOrDefault(key) + 1;
        sessionClaims++;
        // For example, claim 21 is reported only if its key's count is a milestone, such as its
        // second claim, while claim 25 is reported for any key.
        if (sessionClaims > MAX_PLAIN_REPORTS_PER_SESSION && !IsMilestone(sessionClaims) && !IsMilestone(keyClaims)) return null;
        return new()
        {
            ["MessageKey"] = key,
            ["MessageType"] = message.type.ToString(),
            ["SysType"] = (int)message.sysType,
            ["Cycle"] = message.cycle ?? "",
            ["IsClientMessage"] = message.isClientMessage,
            ["IsDeletionAllowed"] = message.isDeletionAllowed,
            ["WasInMessageCache"] = wasInMessageCache,
            ["MessageAgeSec"] = messageAgeSeconds,
            ["Rewards"] = SummarizeRewards(message.rewards ?? []),
            ["KeyClaimsThisSession"] = keyClaims,
            ["SessionClaims"] = sessionClaims,
        };
    }

    static bool IsMilestone(int count) => count is 2 or 5 or 10 or 25 or 50 || count > 0 && count % 100 == 0;

    static string SummarizeRewards(IEnumerable<PlayerReward> rewards)
    {
        var summary = string.Join(",", rewards.Select(reward => $"{(int)reward.rewardType}:{reward.itemId}x{reward.amount}"));
        return summary.Length > MAX_REWARDS_SUMMARY_LENGTH ? summary[..MAX_REWARDS_SUMMARY_LENGTH] : summary;
    }
}
