using Infrastructure.Logging;

namespace Infrastructure.Waiting;

public static class FireAndForgetExtensions
{
    /// Lets a task run without awaiting it. Exceptions are reported, except for cancellation.
    public static void Forget(this ValueTask task)
    {
        if (!task.IsCompletedSuccessfully) _ = Watch(task);
    }

    public static void Forget(this Task task) => new ValueTask(task).Forget();

    static async Task Watch(ValueTask task)
    {
        try { await task; }
        catch (OperationCanceledException) { }
        catch (Exception e) { VududuzLogger.LogReportedException(e, "Forgotten task"); }
    }
}
