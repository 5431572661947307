using Game.Notifications;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Widgets.Links;

/// Opens the pages to which a text links, if the game allows them.
public sealed class ClickableLink : TextLinkHandler
{
    public static void OpenURL(string urlToOpen)
    {
        if (!WhitelistedUrl.Allows(urlToOpen))
            VududuzLogger.LogReportedErrorOnce($"({urlToOpen}) isn't a whitelisted URL.\nTo whitelist a URL add it to links.json.", urlToOpen);
        else if (Uri.TryCreate(urlToOpen, UriKind.Absolute, out var page) && page.Scheme is "http" or "https") Open(page);
        else VududuzLogger.LogError($"({urlToOpen}) isn't a valid URL.");
    }

    /// Where there is no browser, the player finds the address on the clipboard.
    public static void Open(Uri page)
    {
        var platformServices = ProjectServicesLocator.Locate<IPlatformServices>();
        if (platformServices.Open(page)) return;
        platformServices.Clipboard = page.AbsoluteUri;
        ProjectServicesLocator.Locate<IProjectContextSignalBus>()
            .TryFire(new PresentSimpleNotificationSignal("profile.copied".Translate(), page.AbsoluteUri, icon: null));
    }

    protected override void OnLink(string id) => OpenURL(id);
}
