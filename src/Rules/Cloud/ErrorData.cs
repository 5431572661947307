namespace Game.Cloud;

/// The reason why a call to the server failed. `code` has its own meanings in each feature; 0 means that the failure occurred in the client. `funcResult` is
/// another number from the server, only used in logs.
public sealed record ErrorData(string? message, int code = 0, int funcResult = 0)
{
    /// True if the server itself reported the failure. False with code 0 if the call never reached it.
    public bool IsAnswered { get; init; }

    public override string ToString() => $"({code}) ({funcResult}) {message}";
}
