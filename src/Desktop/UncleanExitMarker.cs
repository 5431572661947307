using Infrastructure.Logging;

/// A file that exists while the game runs. If it is there at the start, the last run ended without a report: by a crash of the runtime, lack of memory or
/// power, or because it was killed.
sealed class UncleanExitMarker : IDisposable
{
    readonly string file;

    public UncleanExitMarker(string folder)
    {
        file = Path.Combine(folder, "running");
        Try(() =>
        {
            if (File.Exists(file))
                VududuzLogger.LogReportedError($"The run that began at {File.GetLastWriteTime(file):yyyy-MM-dd HH:mm:ss} broke off without a word.");
            File.WriteAllText(file, "");
        });
    }

    public void Dispose() => Try(() => File.Delete(file));

    static void Try(Action action)
    {
        try { action(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { DefaultLogFormatter.Write(Console.Error, e.Message); }
    }
}
