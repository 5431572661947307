using System.Diagnostics;
using Infrastructure.Device;
using Infrastructure.Logging;

namespace Infrastructure.Spare;

/// Exports tables as CSV files, for developers.
public static class CsvUtil
{
    const string CSV_FILE_EXTENSION = ".csv";

    /// Writes a CSV file. A name without a folder is put into the program's data folder.
    public static void ExportCsv(IReadOnlyList<string> csvData, string? fileName = null, bool revealInFinder = true)
    {
        if (csvData is not { Count: > 0 })
        {
            VududuzLogger.LogError("No csv data.");
            return;
        }
        var path = string.IsNullOrEmpty(fileName) ? "data" : fileName;
        if (!path.EndsWith(CSV_FILE_EXTENSION)) path += CSV_FILE_EXTENSION;
        if (path[0] is not ('/' or '.')) path = Path.Combine(Directory.CreateDirectory(VududuzAndroidUtils.FilesDirPath).FullName, path);
        File.WriteAllLines(path, csvData);
        if (revealInFinder) Reveal(path);
    }

    static void Reveal(string path)
    {
        if (OperatingSystem.IsMacOS()) Process.Start("open", ["-R", path]);
        else if (OperatingSystem.IsWindows()) Process.Start("explorer.exe", $"/select, \"{Path.GetFullPath(path)}\"");
    }
}
