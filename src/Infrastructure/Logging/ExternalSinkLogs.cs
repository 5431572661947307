namespace Infrastructure.Logging;

/// Kinds of log entries that are sent to the error reporting service. Reported errors are always sent, so they have no flag.
[Flags]
public enum ExternalSinkLogs
{
    ReportedError = 0,
    Warning = 2,
    Error = 4,
}
