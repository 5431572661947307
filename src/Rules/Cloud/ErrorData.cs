namespace Game.Cloud;

/// What a code means is each feature's own affair; the client's own failures have none.
public sealed record ErrorData(string? message, int code = 0, int funcResult = 0)
{
    public override string ToString() => $"({code}) ({funcResult}) {message}";
}
