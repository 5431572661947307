/*
 * Binds the loading overlays to factories that build them below the root of the scene: the one
 * that blocks input, the loading screen, and the pool of local ones. Aliases offer the first two
 * by interface as well.
 */
using Engine;
using Engine.Building;
using Infrastructure.Wiring;

namespace Game.Shell.Loading;

sealed class LoadingInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        // Created inactive, because LoadingOverlay activates its object in StartLoading. The
        // loading screen below is created active and hides its canvas itself.
        services.BindMethod(container => new TemplateInstantiator<LoadingOverlay>(LoadingOverlayScenes.BuildWhole).Create(Top(container), isActive: false));
        services.Alias<ILoadingOverlay, LoadingOverlay>();
        services.BindMethod(container => new TemplateInstantiator<LoadingOverlayVisuals>(LoadingScreenScene.Build).Create(Top(container)));
        services.Alias<ILoadingProgressOverlay, LoadingOverlayVisuals>();
        services.BindMethod<ILocalLoadingOverlayProvider>(
            container => Top(container).Child("LocalLoadingOverlays").Add(new LocalLoadingOverlayPool(new(LoadingOverlayScenes.BuildLocal))));
    }

    static SceneObject Top(Container services) => services.Get<Scene>().Root;
}
