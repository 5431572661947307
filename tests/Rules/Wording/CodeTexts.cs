/*
 * Finds the text keys that the game's code mentions by reading the string literals stored in its
 * compiled assemblies. Keys takes the chosen assemblies beside the running tests, collects their
 * literals with In and keeps those that pass IsLikeKey, which TableTexts also applies to the
 * tables.
 */
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;

namespace Tests.Wording;

/// The string literals in the code, read from the compiled assemblies.
static partial class CodeTexts
{
    /// Those that look like the key of a text.
    public static IEnumerable<string> Keys()
        => Directory.EnumerateFiles(AppContext.BaseDirectory, "*.dll")
            .Where(file => Path.GetFileNameWithoutExtension(file) is "Infrastructure" or "Engine" or "Rules" or "Ui" or "Views")
            .SelectMany(In).Distinct()
            .Where(IsLikeKey);

    /// <summary>
    /// Accepts "Missions.AllDaily", and also a beginning with a final dot such as
    /// "Missions.Names.". Rejects "General", which has no second part, and names without a small
    /// letter.
    /// </summary>
    public static bool IsLikeKey(string text) => KeyLike().IsMatch(text);

    public static IEnumerable<string> In(string file)
    {
        // Disposing the reader closes the file too. As this is an iterator, that happens when the
        // caller finishes or abandons the enumeration.
        using var assembly = new PEReader(File.OpenRead(file));
        var metadata = assembly.GetMetadataReader();
        // A nil handle asks for the first string, and a nil result marks the end.
        for (var handle = metadata.GetNextHandle(default(UserStringHandle)); !handle.IsNil; handle = metadata.GetNextHandle(handle))
            yield return metadata.GetUserString(handle);
    }

    /// Excludes abbreviations, settings, and names used in error reports.
    [GeneratedRegex(@"
        ^(?=.*[a-z])
        (?!(PendingAdReward|AdsManager|RecentAdsLogger|ConflictManager|CloudSyncBase|CloudLinkProvider|Analytics|SummonDiag|GlobalXpBonusIndicatorView
            |PlayerArtifactsManager|UpgradeEnemyArtifact|GuildBossDataManager|WeeklyGuildBossFinalizer|StageLeaderboard\.KnownBoards
            |LiveEventPassFinalization|GuildEventFinalization)\.|Firebase|LiveEvent\.RewardsForRank_)
        [A-Z]\w*(\.[A-Z]\w*)+\.?$", RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex KeyLike();
}
