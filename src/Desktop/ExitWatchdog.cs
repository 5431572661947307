using System.Diagnostics;
using Infrastructure.Logging;

/// Ends the process if a hanging disk keeps it from exiting normally. This is safe, since a save is never half written.
static class ExitWatchdog
{
    /// The time that the process has to exit normally before it is killed. Long enough for a slow computer.
    static readonly TimeSpan shutdownTimeout = TimeSpan.FromSeconds(10);

    public static void Arm() => new Thread(() =>
    {
        Thread.Sleep(shutdownTimeout);
        DefaultLogFormatter.Write(Console.Error, "Thornvale could not finish its last save in time.");
        Process.GetCurrentProcess().Kill();
    })
    { IsBackground = true }.Start();
}
