/*
 * Binds what belongs to the campaign scene alone: its signal bus, map state and view models. The
 * difficulty view model bound here is what `SagaDifficultyPickerView` gets injected.
 */
using Game.Campaign.Difficulties;
using Game.Campaign.Hud;
using Game.Campaign.Maps;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Campaign;

sealed class CampaignSceneInstaller() : SceneInstaller(CampaignScene.Name)
{
    public override void Install(Container services)
    {
        services.Bind<ISceneContextSignalBus, SceneSignalBus>();
        services.Bind<StoryMapViewModel>();
        services.BindAll<StoryMapStateHolder>();
        services.BindAll<EpisodeScreenHUDViewModel>();
        services.BindAll<SagaDifficultyPickerViewModel>();
    }
}
