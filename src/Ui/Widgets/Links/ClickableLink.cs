using Game.Notifications;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Widgets.Links;

/// Opens web pages that are linked in texts, if they are on the list of allowed addresses.
public sealed class ClickableLink : TextLinkHandler
{
    public static void OpenURL(string urlToOpen)
    {
        if (!WhitelistedUrl.Allows(urlToOpen))
            VududuzLogger.LogReportedErrorOnce($"({urlToOpen}) isn't a whitelisted URL.\nTo whitelist a URL add it to links.json.", urlToOpen);
        else if (Uri.TryCreate(urlToOpen, UriKind.Absolute, out var page) && page.Scheme is "http" or "https") Open(page);
        else VududuzLogger.LogError($"({urlToOpen}) isn't a valid URL.");
    }

    /// Opens a web page. If there is no browser, copies the address to the clipboard and tells the player.
    public static void Open(Uri page)
    {
        var platformServices = ProjectServicesLocator.Locate<IOperatingSystemServices>();
        if (platformServices.Open(page)) return;
        platformServices.Clipboard = page.AbsoluteUri;
        ProjectServicesLocator.Locate<IProjectContextSignalBus>()
            .TryFire(new PresentSimpleNotificationSignal("profile.copied".Translate(), page.AbsoluteUri, icon: null));
    }

    protected override void OnLink(string id) => OpenURL(id);
}
