using System.Runtime.CompilerServices;

namespace Infrastructure.Logging;

/// For telling others of a deed: when they fail, that is reported and the deed goes on.
public static class SafeInvoker
{
    public static void Run(Action tell, [CallerMemberName] string caller = "")
    {
        try { tell(); }
        catch (Exception e) { VududuzLogger.LogReportedException(e, caller); }
    }
}
