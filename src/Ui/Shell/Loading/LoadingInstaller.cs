using Engine;
using Engine.Building;
using Infrastructure.Wiring;

namespace Game.Shell.Loading;

sealed class LoadingInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindMethod(made => new TemplateInstantiator<LoadingOverlay>(LoadingOverlayScenes.BuildWhole).Create(Top(made), isActive: false));
        services.Alias<ILoadingOverlay, LoadingOverlay>();
        services.BindMethod(made => new TemplateInstantiator<LoadingOverlayVisuals>(LoadingScreenScene.Build).Create(Top(made)));
        services.Alias<ILoadingProgressOverlay, LoadingOverlayVisuals>();
        services.BindMethod<ILocalLoadingOverlayProvider>(
            made => Top(made).Child("LocalLoadingOverlays").Add(new LocalLoadingOverlayPool(new(LoadingOverlayScenes.BuildLocal))));
    }

    static SceneObject Top(Container services) => services.Get<Scene>().Root;
}
