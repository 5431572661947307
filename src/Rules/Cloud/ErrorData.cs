namespace Game.Cloud;

/// The reason why a call to the server failed. `code` has its own meanings in each feature; 0 means that the failure occurred in the client. `funcResult` is
/// another number from the server, only used in logs.
public sealed record ErrorData(string? message, int code = 0, int funcResult = 0)
{
    /// True if the server itself reported that the call has failed. If false and the code is 0, the call never reached the server.
    public bool IsAnswered { get; init; }

    public override string ToString() => $"({code}) ({funcResult}) {message}";
}
