using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;

namespace Tests.Wording;

/// The texts that stand in the code between quotes, read from the built assemblies beside the program.
static partial class CodeTexts
{
    /// Those that are written like the key of a text.
    public static IEnumerable<string> Keys()
        => Directory.EnumerateFiles(AppContext.BaseDirectory, "*.dll")
            .Where(file => Path.GetFileNameWithoutExtension(file) is "Infrastructure" or "Engine" or "Rules" or "Ui" or "Views")
            .SelectMany(In).Distinct()
            .Where(IsLikeKey);

    public static bool IsLikeKey(string text) => KeyLike().IsMatch(text);

    public static IEnumerable<string> In(string file)
    {
        using var assembly = new PEReader(File.OpenRead(file));
        var metadata = assembly.GetMetadataReader();
        for (var handle = metadata.GetNextHandle(default(UserStringHandle)); !handle.IsNil; handle = metadata.GetNextHandle(handle))
            yield return metadata.GetUserString(handle);
    }

    /// No abbreviations, no settings, and no names under which errors are reported.
    [GeneratedRegex(@"
        ^(?=.*[a-z])
        (?!(PendingAdReward|AdsManager|RecentAdsLogger|ConflictManager|CloudSyncBase|CloudLinkProvider|Analytics|SummonDiag|GlobalXpBonusIndicatorView
            |PlayerArtifactsManager|UpgradeEnemyArtifact|GuildBossDataManager|WeeklyGuildBossFinalizer|StageLeaderboard\.KnownBoards
            |LiveEventPassFinalization|GuildEventFinalization)\.|Firebase|LiveEvent\.RewardsForRank_)
        [A-Z]\w*(\.[A-Z]\w*)+\.?$", RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex KeyLike();
}
