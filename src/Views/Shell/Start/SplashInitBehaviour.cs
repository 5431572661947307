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

    /// A tool of those who make the game, which opens in its place: no save is read.
    public string? OnlyScene { get; set; }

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
        if (OnlyScene is not null)
        {
            await services.Get<ISceneNavigationService>().LoadScene(new(OnlyScene, LoadMode.Single));
            Object.Destroy();
            return;
        }
        var overlay = services.Get<LoadingOverlayVisuals>();
        overlay.ShowSplashBackground();
        await Task.WhenAll(GraphicsPreloader.Prepare(overlay.Object));
        var start = await services.Get<ISceneNavigationService>().LoadScene(new(InitScene.Name, LoadMode.Additive));
        if (!start.IsOk) throw new InvalidOperationException($"{start.Error}");
        Object.Destroy(after: 1);                                 // by then it is covered
    }
}
