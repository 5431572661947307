/*
 * Adds the reports about the game's start to the analytics manager as extension methods: write
 * tests, consent, new games, mismatched save ids and version messages. VersionGate uses the last
 * two, ReportPlayerInitialGameMessage for each message and ReportBlockedPlayerFromPlaying if the
 * player can't continue.
 */
using Game.Analytics;
using Game.Cloud;
using Infrastructure.Versions;

namespace Game.Shell.Start;

public static class StartupAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        // A freeSpace of -1 is reported as null, so that it isn't mistaken for an amount; 0 stays
        // 0.
        public void ReportSaveDataPathWriteTest(string result, long freeSpace, string? payload) =>
            analytics.Report("SaveDataPathWriteTest", ("Result", result), ("Payload?", payload), ("FreeSpace?", freeSpace == -1 ? null : freeSpace));

        public void ReportDidConsentToTos() => analytics.SetProfileProperty("PlayerDidConsent", true);

        // Sends an event and also stores the version in the profile, where it stays readable after
        // later updates.
        public void ReportNewGame()
        {
            analytics.ReportGenericEvent("NewGame");
            analytics.SetProfileProperty("NewGameVersion", AppVersion.Text);
        }

        public void ReportLocalSaveFileIdMismatch(string oldUid, string newUid)
            => analytics.Report("LocalSaveFileIdMismatch", ("OldUid", oldUid), ("NewUid", newUid));
        public void ReportLocalSaveFileIdMismatchNewGame(string state) => analytics.Report("LocalSaveFileIdMismatchNewGame", ("State", state));
        public void ReportBlockedPlayerFromPlaying(string reason) => analytics.Report("BlockedPlayerFromPlaying", ("Reason", reason));

        public void ReportPlayerInitialGameMessage(VersionStates state, ISystemValues values) => analytics.Report("PlayerInitialGameMessage",
            ("state", $"{state}"), ("currentVersion", AppVersion.Text), ("recommendedVersion", values.SystemRecommendedUpdate),
            ("minSupportedVersion", values.SysMinSupportedVersion), ("minSupportedVersionAdvancedPlayers", values.SysMinSupportedVersionAdvancedPlayers));
    }
}
