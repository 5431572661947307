namespace Infrastructure.Logging;

/// Log levels of the console.
public enum LogType
{
    Information,
    Warning,
    Error,
}
