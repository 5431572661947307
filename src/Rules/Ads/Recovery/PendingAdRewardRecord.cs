using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Game.Rewards;
using MemoryPack;
using static Game.Wording.GameConsts.RewardedAd.Recovery;

namespace Game.Ads.Recovery;

/// The text format in which the reward promised for an advertisement is stored: a line with the reward, then one for each sign that the game was alive, and
/// one when the reward was earned. Each line is signed for the player.
public static class PendingAdRewardRecord
{
    const string VERSION = "2", EARNED_PREFIX = "earned", ALIVE_PREFIX = "alive";

    public static string FormatHeader(string placement, long startedAtUnixSeconds, IReadOnlyList<PlayerReward> rewards, string userId)
    {
        var text = $"{VERSION}|{startedAtUnixSeconds}|{placement}|{Convert.ToBase64String(MemoryPackSerializer.Serialize(rewards.ToArray()))}";
        return $"{text}|{Sign(text, userId)}";
    }

    /// Formats a line for the saved record of an advertisement, which says that the game was still running at this time. It begins with a line break, to
    /// separate it from a previous line that may be incomplete.
    public static string FormatAliveLine(string header, long aliveAtUnixSeconds, string userId) =>
        $"\n{ALIVE_PREFIX}|{aliveAtUnixSeconds}|{Sign(AlivePayload(header, aliveAtUnixSeconds), userId)}";

    public static string FormatEarnedLine(string header, long earnedAtUnixSeconds, string userId) =>
        $"\n{EARNED_PREFIX}|{earnedAtUnixSeconds}|{Sign(EarnedPayload(header, earnedAtUnixSeconds), userId)}";

    /// Parses the stored record of an interrupted advertisement. The first line must be signed for this player; later ones are ignored if they aren't.
    public static bool TryParse(string raw, string? userId, out PendingAdReward pending)
    {
        pending = default;
        var lines = raw.Split('\n');
        var header = lines[0];
        if (string.IsNullOrEmpty(userId) || header.Split('|') is not [VERSION, var start, not "" and var placement, var encoded, var signature]) return false;
        if (!IsSigned(header[..header.LastIndexOf('|')], userId, signature)) return false;
        if (!TryReadTime(start, out var startedAt) || DecodeRewards(encoded) is not { Length: > 0 } rewards) return false;

        var (earnedAt, aliveAt, aliveCount) = (0L, 0L, 0);
        foreach (var line in lines.Skip(1))
        {
            if (line.Split('|') is not [var kind, var moment, var mark] || !TryReadTime(moment, out var time)) continue;
            if (kind == EARNED_PREFIX && earnedAt <= 0 && IsSigned(EarnedPayload(header, time), userId, mark)) earnedAt = time;
            else if (kind == ALIVE_PREFIX && time > aliveAt && IsSigned(AlivePayload(header, time), userId, mark))
                (aliveAt, aliveCount) = (time, aliveCount + 1);
        }
        pending = new(placement, startedAt, earnedAt, aliveAt, aliveCount, rewards);
        return true;
    }

    static string AlivePayload(string header, long time) => $"{HeaderMac(header)}|{ALIVE_PREFIX}|{time}";
    static string EarnedPayload(string header, long time) => $"{HeaderMac(header)}|{time}";
    static string HeaderMac(string header) => header[(header.LastIndexOf('|') + 1)..];

    static string Sign(string payload, string userId) =>
        Convert.ToBase64String(HMACSHA256.HashData(Encoding.UTF8.GetBytes(RECORD_SIGNING_KEY + userId), Encoding.UTF8.GetBytes(payload)));

    static bool IsSigned(string payload, string userId, string signature) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(Sign(payload, userId)), Encoding.UTF8.GetBytes(signature));

    static bool TryReadTime(string text, out long time) => long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out time);

    static PlayerReward[]? DecodeRewards(string encoded)
    {
        try { return MemoryPackSerializer.Deserialize<PlayerReward[]>(Convert.FromBase64String(encoded)); }
        catch (Exception e) when (e is FormatException or MemoryPackSerializationException) { return null; }
    }
}
