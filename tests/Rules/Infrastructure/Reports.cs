using Infrastructure.Logging;

namespace Tests.Infrastructure;

/// Records the error reports of one test, without those of tests that run at the same time.
public sealed class Reports : IDisposable
{
    readonly AsyncLocal<bool> isMine = new();

    public Reports()
    {
        isMine.Value = true;
        VududuzLogger.OnLogToExternalSink += Add;
    }

    public List<(string Header, string Message)> All { get; } = [];
    public IEnumerable<string> Messages => All.Select(report => report.Message);

    public void Dispose() => VududuzLogger.OnLogToExternalSink -= Add;

    void Add(string header, string message, string stackTrace)
    {
        if (isMine.Value) All.Add((header, message));
    }
}
