namespace Infrastructure.Values;

/// Who hears of a failed result when it is made.
public enum ResultErrorReportMode
{
    None = 0,
    Error = 1,
    UserReportedError = 2,
}
