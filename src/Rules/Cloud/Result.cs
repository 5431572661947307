using Infrastructure.Values;

namespace Game.Cloud;

/// How a call has ended. Who hands a failure on builds it with the report mode None.
public readonly struct Result<T> : IResult<T, ErrorData>
{
    readonly Result<T, ErrorData> result;

    public Result(T value) => result = new(value);
    public Result(ErrorData error, ResultErrorReportMode reportMode) => result = new(error, reportMode);

    public T Value => result.Value;
    public ErrorData Error => result.Error;
    public bool IsOk => result.IsOk;
}

/// The answer of a call that has nothing to tell.
public sealed record EmptyResult;
