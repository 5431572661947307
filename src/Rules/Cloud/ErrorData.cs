namespace Game.Cloud;

/// The reason why a call to the server failed. Each feature has its own codes. 0 means that the failure occurred in the client.
public sealed record ErrorData(string? message, int code = 0, int funcResult = 0)
{
    /// True if the server itself reported the failure. False with code 0 if the call never reached it.
    public bool IsAnswered { get; init; }

    public override string ToString() => $"({code}) ({funcResult}) {message}";
}
