using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.Ads.Service;

/// Calls ad event handlers. Exceptions are reported once per ad unit or placement, and don't stop anything else.
static class AdCallback
{
    public static void Guard(string handler, string key, string owner, Action handle)
    {
        try { handle(); }
        catch (Exception e)
        {
            BugsnagWrapper.BreadcrumbException($"Exception in HandleMaxAd{handler}", e);
            VududuzLogger.LogReportedErrorOnce($"HandleMaxAd{handler} exception [{owner}]: {e.Message}", $"AdCallback-{key}-{owner}");
        }
    }
}
