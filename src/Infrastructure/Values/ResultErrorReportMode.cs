namespace Infrastructure.Values;

/// Where a failed result is reported when it is created.
public enum ResultErrorReportMode
{
    None = 0,
    Error = 1,
    UserReportedError = 2,
}
