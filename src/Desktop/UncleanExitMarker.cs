using Infrastructure.Logging;

/// A file that stands beside the save while the game runs. Who finds it at the start knows that the last run broke off without a word:
/// by a fault below the runtime, want of memory or power, or because somebody ended it.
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

    static void Try(Action deed)
    {
        try { deed(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { DefaultLogFormatter.Write(Console.Error, e.Message); }
    }
}
