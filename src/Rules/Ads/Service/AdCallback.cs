using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.Ads.Service;

/// What fails while the service is heard is reported once for each unit or placement, and holds up nothing else.
static class AdCallback
{
    public static void Guard(string handler, string key, string whose, Action handle)
    {
        try { handle(); }
        catch (Exception e)
        {
            BugsnagWrapper.BreadcrumbException($"Exception in HandleMaxAd{handler}", e);
            VududuzLogger.LogReportedErrorOnce($"HandleMaxAd{handler} exception [{whose}]: {e.Message}", $"AdCallback-{key}-{whose}");
        }
    }
}
