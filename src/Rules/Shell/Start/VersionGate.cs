using Game.Analytics;
using Game.Campaign;
using Game.Cloud;
using Infrastructure.Logging;
using Infrastructure.Versions;

namespace Game.Shell.Start;

/// Checks whether the server allows this version of the game. GameFlow has already checked whether the save needs a newer version.
public sealed class VersionGate(IFirebaseManager backend, IGameProgressManager progress, ISagaProgressManager stages, IAnalyticsManager analytics)
{
    ISystemValues Values => backend.RemoteConfigManager.SystemValues;

    /// Compares the game's version with those that the server requires and recommends. New players can continue with older versions, since some requirements
    /// only concern advanced players.
    public VersionStates CheckState()
    {
        if (IsBelow(Values.SysMinSupportedVersion) || Values.SystemBlockedBuildNumbers.Contains(BuildInfo.BUILD_VERSION)) return VersionStates.Block;
        if (!stages.DidCompleteStage(progress.VersionBlockingEnabledStageId, SagaDifficulty.Normal)) return VersionStates.Normal;
        if (IsBelow(Values.SysMinSupportedVersionAdvancedPlayers)) return VersionStates.Block;
        return IsBelow(Values.SystemRecommendedUpdate) ? VersionStates.Recommend : VersionStates.Normal;
    }

    /// Reports to analytics why the player saw a message at the start: an update is recommended or required, or the save is damaged.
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

    /// True if the running game is older than this version. False if the server's value isn't a valid version, so that a typing error doesn't lock players
    /// out.
    static bool IsBelow(string version) => Version.TryParse(version, out var wanted) && AppVersion.Exact < wanted;
}
