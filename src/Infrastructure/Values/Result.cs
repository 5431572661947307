/*
 * Holds a value or an error, depending on the constructor called. The error constructor also logs
 * at once, so creating a failed result has a side effect unless the mode is None.
 */
using Infrastructure.Logging;

namespace Infrastructure.Values;

/// A value or an error. Check IsOk before reading either.
public readonly struct Result<TValue, TError> : IResult<TValue, TError>
{
    /// <summary>
    /// False in a default struct, which therefore counts as OK with a default Value.
    /// </summary>
    readonly bool hasError;

    public Result(TValue value)
    {
        Value = value;
        Error = default!;
    }

    public Result(TError error, ResultErrorReportMode reportMode = ResultErrorReportMode.Error)
    {
        Value = default!;
        Error = error;
        hasError = true;
        // A null error still makes the result fail, and is logged as empty text.
        var text = error?.ToString() ?? "";
        if (reportMode == ResultErrorReportMode.UserReportedError) VududuzLogger.LogReportedError(text);
        else if (reportMode != ResultErrorReportMode.None) VududuzLogger.LogError(text);
    }

    public TValue Value { get; }
    public TError Error { get; }
    public bool IsOk => !hasError;
}
