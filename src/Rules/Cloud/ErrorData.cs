namespace Game.Cloud;

/// What a code means is each feature's own affair; the client's own failures have none.
public sealed record ErrorData(string? message, int code = 0, int funcResult = 0)
{
    /// The server itself has failed. Otherwise, without a code, nobody has heard the question.
    public bool IsAnswered { get; init; }

    public override string ToString() => $"({code}) ({funcResult}) {message}";
}
