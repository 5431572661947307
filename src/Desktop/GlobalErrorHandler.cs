using Engine;
using Infrastructure.Device;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

/// Handles all uncaught errors: those in frames, in tasks that nobody awaits, and the one that ends the program.
static class GlobalErrorHandler
{
    public static void Collect(FrameLoop loop)
    {
        BugsnagWrapper.Start(new CrashLog(Path.Combine(VududuzAndroidUtils.FilesDirPath, "errors.txt")));
        loop.Failed += e => Report(e, "Frame");
        TaskScheduler.UnobservedTaskException += (_, e) => Report(e.Exception, "Task");
        AppDomain.CurrentDomain.UnhandledException += (_, e) => VududuzLogger.LogReportedException((Exception)e.ExceptionObject, "Program");
    }

    static void Report(Exception error, string where)
    {
        DefaultLogFormatter.Write(Console.Error, $"{error}");
        VududuzLogger.LogReportedException(error, where);
    }
}
