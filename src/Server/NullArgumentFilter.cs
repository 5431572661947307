using Infrastructure.Logging;
using Microsoft.AspNetCore.SignalR;

namespace Server;

/// No game sends a question in which something is missing: whoever does is cut off before anybody looks at it.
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
