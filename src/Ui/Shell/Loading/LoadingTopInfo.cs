using Engine;
using Engine.Typography;
using Game.Kit;
using Game.Saves;
using Infrastructure.Localization;
using Infrastructure.Versions;
using Infrastructure.Wiring;

namespace Game.Shell.Loading;

/// Shows the version and a support button on the loading screen, so that players can get help if the game doesn't start.
public sealed class LoadingTopInfo : Component
{
    const double LongestWait = 10;
    [Inject] readonly IDataFileSaver? dataFileSaver = null;
    [Inject] readonly ISupportMailSender? supportMailSender = null;

    public required ActionButton supportButton { get; init; }
    public required Label versionText { get; init; }

    /// Opens an e-mail to customer support. Waits until a save is available, since it is uploaded together with the e-mail.
    public void SendEmail()
    {
        supportButton.Interactable = false;
        supportButton.Text = "Loading.Preparing".Translate();
        Loop.Begin(async () =>
        {
            await Loop.Until(() => dataFileSaver?.HasLocalData == true, LongestWait, DestroyToken);
            supportMailSender?.SendSupportEmailRequested("initSupportButton", "Loading Screen", shouldUploadSaveFile: true);
            Offer();
        });
    }

    protected override void OnCreate()
    {
        versionText.Text = $"v{AppVersion.Text} ({BuildInfo.BUILD_VERSION})";
        supportButton.Clicked += SendEmail;
        supportButton.Object.SetActive(supportMailSender is not null);
        Listen<LanguageChangedSignal>(Offer);
    }

    protected override void OnEnable() => Offer();

    void Offer() => (supportButton.Text, supportButton.Interactable) = ("General.Support".Translate(), true);
}
