using Infrastructure.Values;

namespace Game.Cloud;

/// The result of a call to the server. Pass on a failure with the report mode None, so that it isn't reported twice.
public readonly struct Result<T> : IResult<T, ErrorData>
{
    readonly Result<T, ErrorData> result;

    public Result(T value) => result = new(value);
    public Result(ErrorData error, ResultErrorReportMode reportMode) => result = new(error, reportMode);

    public T Value => result.Value;
    public ErrorData Error => result.Error;
    public bool IsOk => result.IsOk;
}

/// The result of a call that returns nothing.
public sealed record EmptyResult;
