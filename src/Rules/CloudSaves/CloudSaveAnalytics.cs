/*
 * Adds the analytics events for loading, comparing and replacing saves to IAnalyticsManager. Each
 * method sends one event and keeps no state. Enums are sent by name, so renaming one of their
 * members changes the reported data.
 */
using Game.Analytics;
using Game.Cloud;

namespace Game.CloudSaves;

public static class CloudSaveAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportCloudLoadBegin(FirebaseStates state) => analytics.Report("CloudLoadBegin", ("FirebaseState", $"{state}"));

        public void ReportCloudLoadResponse(string response, FileStatus fileStatus, FirebaseStates state) =>
            analytics.Report("CloudLoadResponse", ("Response", response), ("FileStatus", $"{fileStatus}"), ("FirebaseState", $"{state}"));

        // The caller turns both values into text, so that one event fits subjects of different
        // types.
        public void ReportSaveDataComparison(string subject, string localValue, string remoteValue, MetadataEquality equality) =>
            analytics.Report("SaveDataComparison", ("Subject", subject), ("LocalValue", localValue), ("RemoteValue", remoteValue), ("Equality", $"{equality}"));

        public void ReportSaveFileReplaced(long localSaveTime, long remoteSaveTime, string reason) =>
            analytics.Report("SaveFileReplaced", ("LocalSaveTime", localSaveTime), ("RemoteSaveTime", remoteSaveTime), ("Reason", reason));
    }
}
