namespace Game.Cloud;

/// Why a call has failed. Each feature has its own codes. Failures of the client itself have code 0.
public sealed record ErrorData(string? message, int code = 0, int funcResult = 0)
{
    /// True if the server has answered with a failure. Otherwise, with code 0, the call has never arrived.
    public bool IsAnswered { get; init; }

    public override string ToString() => $"({code}) ({funcResult}) {message}";
}
