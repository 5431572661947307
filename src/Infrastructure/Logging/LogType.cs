namespace Infrastructure.Logging;

/// The console's levels.
public enum LogType
{
    Information,
    Warning,
    Error,
}
