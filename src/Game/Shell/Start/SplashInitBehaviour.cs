using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Shell.Loading;
using Game.Shell.Navigation;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Shell.Start;

/// The first thing that runs: a picture first, then the services of the game, then its loading screen.
public sealed class SplashInitBehaviour : Component
{
    public required Label errorLabel { get; init; }

    /// Takes longer than a player should look at nothing.
    public Func<Task<Container>>? OpenServices { get; set; }

    protected override async void OnStart()
    {
        await Loop.Next();                                        // from now on the player sees something
        try { await Begin(await OpenServices!()); }
        catch
        {
            errorLabel.Text = "General.GameInitError".Translate();
            throw;
        }
    }

    async Task Begin(Container services)
    {
        services.Get<LanguageChooser>().Restore();
        var overlay = services.Get<LoadingOverlayVisuals>();
        overlay.ShowSplashBackground();
        await Task.WhenAll(Foresight.Prepare(overlay.Object));
        _ = services.Get<ISceneNavigationService>().LoadScene(new("InitScene", LoadMode.Additive));
        await Loop.Until(overlay.IsDisplaying);
        Object.Destroy(after: 1);                                 // by then it is covered
    }
}
