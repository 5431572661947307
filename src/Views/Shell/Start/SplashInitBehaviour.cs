using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Shell.Loading;
using Game.Shell.Navigation;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Shell.Start;

/// The entry point of the game. Shows the splash screen, then creates the services and opens the loading screen.
public sealed class SplashInitBehaviour : Component
{
    public required Label errorLabel { get; init; }

    /// Creates the services. Called after the first frame, since it takes long.
    public Func<Task<Container>>? OpenServices { get; set; }

    /// The scene of a development tool to open instead of the game. Null for the normal game.
    public string? OnlyScene { get; set; }

    protected override async void OnStart()
    {
        await Loop.Next();                                        // shows the first frame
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
        Object.Destroy(after: 1);                                 // covered by the loading screen by then
    }
}
