using Game.Analytics;
using Game.Campaign;
using Game.Cloud;
using Infrastructure.Logging;
using Infrastructure.Versions;

namespace Game.Shell.Start;

/// Whether the server lets this program play. GameFlow has looked before whether the save needs a newer program.
public sealed class VersionGate(IFirebaseManager backend, IGameProgressManager progress, ISagaProgressManager stages, IAnalyticsManager analytics)
{
    ISystemValues Values => backend.RemoteConfigManager.SystemValues;

    /// Beginners are spared what only those further on need.
    public VersionStates CheckState()
    {
        if (IsBelow(Values.SysMinSupportedVersion) || Values.SystemBlockedBuildNumbers.Contains(BuildInfo.BUILD_VERSION)) return VersionStates.Block;
        if (!stages.DidCompleteStage(progress.VersionBlockingEnabledStageId, SagaDifficulty.Normal)) return VersionStates.Normal;
        if (IsBelow(Values.SysMinSupportedVersionAdvancedPlayers)) return VersionStates.Block;
        return IsBelow(Values.SystemRecommendedUpdate) ? VersionStates.Recommend : VersionStates.Normal;
    }

    /// For every state of which the player is told.
    public void Report(VersionStates state)
    {
        analytics.ReportPlayerInitialGameMessage(state, Values);
        if (state != VersionStates.Recommend) analytics.ReportBlockedPlayerFromPlaying(state == VersionStates.Block ? "Update Required" : "Corrupted Data");
    }

    public void ConfigureLogger()
    {
        if (Values.BugSnagLogErrors) VududuzLogger.MinLogLevelForExternalSink |= ExternalSinkLogs.Error;
        if (Values.BugSnagLogWarnings) VududuzLogger.MinLogLevelForExternalSink |= ExternalSinkLogs.Warning;
    }

    /// A version that can't be read, such as a slip of the pen on the server, locks nobody out.
    static bool IsBelow(string version) => Version.TryParse(version, out var wanted) && AppVersion.Exact < wanted;
}
