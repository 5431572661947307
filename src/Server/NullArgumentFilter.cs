using Infrastructure.Logging;
using Microsoft.AspNetCore.SignalR;

namespace Server;

/// Disconnects clients that send null as an argument, which the game never does.
sealed class NullArgumentFilter : IHubFilter
{
    public async ValueTask<object?> InvokeMethodAsync(HubInvocationContext question, Func<HubInvocationContext, ValueTask<object?>> next)
    {
        if (question.Context.ConnectionAborted.IsCancellationRequested) return null;
        if (question.HubMethodArguments.Contains(null))
        {
            question.Context.Abort();
            return null;
        }
        try { return await next(question); }
        catch (Exception e)
        {
            VududuzLogger.LogReportedException(e, question.HubMethodName);
            return null;
        }
    }
}
