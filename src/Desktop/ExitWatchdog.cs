using System.Diagnostics;
using Infrastructure.Logging;

/// Ends a program that a hanging disk keeps from ending. The save can bear that at any moment.
static class ExitWatchdog
{
    /// A machine that is busy with other things may need a few seconds for what a quiet one does at once.
    static readonly TimeSpan longestGoodbye = TimeSpan.FromSeconds(10);

    public static void Arm() => new Thread(() =>
    {
        Thread.Sleep(longestGoodbye);
        DefaultLogFormatter.Write(Console.Error, "Thornvale could not finish its last save in time.");
        Process.GetCurrentProcess().Kill();
    })
    { IsBackground = true }.Start();
}
