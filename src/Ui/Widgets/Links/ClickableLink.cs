using Infrastructure.Device;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.Widgets.Links;

/// Opens the pages to which a text links, if the game allows them.
public sealed class ClickableLink : LinkTap
{
    public static void OpenURL(string urlToOpen)
    {
        if (!WhitelistedUrl.Allows(urlToOpen))
            VududuzLogger.LogReportedErrorOnce($"({urlToOpen}) isn't a whitelisted URL.\nTo whitelist a URL add it to links.json.", urlToOpen);
        else if (Uri.TryCreate(urlToOpen, UriKind.Absolute, out var page) && page.Scheme is "http" or "https") ProjectServicesLocator.Locate<IDesktop>().Open(page);
        else VududuzLogger.LogError($"({urlToOpen}) isn't a valid URL.");
    }

    protected override void OnLink(string id) => OpenURL(id);
}
