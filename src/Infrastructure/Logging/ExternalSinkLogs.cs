namespace Infrastructure.Logging;

/// What reaches the external sink. Reported errors have no bit, since nothing holds them back.
[Flags]
public enum ExternalSinkLogs
{
    ReportedError = 0,
    Warning = 2,
    Error = 4,
}
