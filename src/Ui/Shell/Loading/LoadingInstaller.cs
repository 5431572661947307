using Engine;
using Engine.Building;
using Infrastructure.Wiring;

namespace Game.Shell.Loading;

sealed class LoadingInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindMethod(made => new TemplateRef<LoadingOverlay>(LoadingOverlayScenes.BuildWhole).Create(Top(made), isActive: false)).At(50);
        services.Alias<ILoadingOverlay, LoadingOverlay>().At(51);
        services.BindMethod(made => new TemplateRef<LoadingOverlayVisuals>(LoadingScreenScene.Build).Create(Top(made))).At(52);
        services.Alias<ILoadingProgressOverlay, LoadingOverlayVisuals>().At(53);
        services.BindMethod<ILocalLoadingOverlayProvider>(made => Top(made).Child("LocalLoadingOverlays").Add(new LocalLoadingOverlayPool(new(LoadingOverlayScenes.BuildLocal)))).At(132);
    }

    static SceneObject Top(Container services) => services.Get<Scene>().Root;
}
