/*
 * Wraps each call of a hub method: calls on an aborted connection are dropped, a null argument
 * aborts the connection, and anything else runs.
 */
using Infrastructure.Logging;
using Microsoft.AspNetCore.SignalR;

namespace Server;

/// Disconnects clients that send null as an argument, which the game never does.
sealed class NullArgumentFilter : IHubFilter
{
    public async ValueTask<object?> InvokeMethodAsync(HubInvocationContext invocation, Func<HubInvocationContext, ValueTask<object?>> next)
    {
        if (invocation.Context.ConnectionAborted.IsCancellationRequested) return null;
        if (invocation.HubMethodArguments.Contains(null))
        {
            invocation.Context.Abort();
            return null;
        }
        // An exception is logged under the method's name and ends here; the client gets null as
        // the result.
        try { return await next(invocation); }
        catch (Exception e)
        {
            VududuzLogger.LogReportedException(e, invocation.HubMethodName);
            return null;
        }
    }
}
