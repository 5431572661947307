/*
 * Read-only view of a result. Being covariant, an IResult of string can serve as one of object.
 */
namespace Infrastructure.Values;

public interface IResult<out TValue, out TError>
{
    TValue Value { get; }
    TError Error { get; }
    bool IsOk { get; }
}
