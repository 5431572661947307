using System.Runtime.CompilerServices;

namespace Infrastructure.Logging;

/// Calls code whose failure must not stop the caller: reports exceptions and continues.
public static class SafeInvoker
{
    public static void Run(Action action, [CallerMemberName] string caller = "")
    {
        try { action(); }
        catch (Exception e) { VududuzLogger.LogReportedException(e, caller); }
    }
}
