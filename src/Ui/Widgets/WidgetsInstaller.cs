/*
 * Connects the lookups for pictures and sounds to the engine and registers the services that the
 * widgets get by injection. The lookups are set through static members rather than in the
 * container, so they aren't tied to its lifetime.
 */
using Engine;
using Engine.Audio;
using Engine.Content;
using Engine.Drawing;
using Game.Widgets.Audio;
using Game.Widgets.Colors;
using Game.Widgets.FloatingLabels;
using Game.Widgets.Lists;
using Game.Widgets.Maps;
using Game.Widgets.Pictures;
using Game.Widgets.Prices;
using Infrastructure.Assets;
using Infrastructure.Wiring;

namespace Game.Widgets;

public sealed class WidgetsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        Sprites.Painter = GamePictureResolver.Find;
        AssetLoader.Provide(Sprites.Find);
        AssetLoader.Provide(SoundsLibraryObject.Find);
        services.Bind<AssetCache<StaticSprite>>();
        services.Bind<AssetCache<Sound>>();
        services.Bind<ISoundsLibrary, SoundsLibraryObject>();
        // The manager has to be part of the scene, so it is added to the root instead of just
        // being constructed. The container must therefore be able to supply a Scene when this
        // runs.
        services.BindMethod<AudioManager>(container => container.Get<Scene>().Root.Add(new AudioManager()));
        // Leads requests for the interface to the binding above, so they also get a manager that
        // is in the scene.
        services.Alias<IAudioManager, AudioManager>();
        services.Bind<IHeroMaterialsContainer, HeroMaterialsContainer>();
        services.Bind<IQuickLabelPopper, QuickLabelPopper>();
        services.Bind<MapViewRegistry>();
        services.Bind<SmartScrollItemPoolWrapper.Factory>();
        services.Bind<CurrenciesConvertableButtonViewModel.Factory>();
    }
}
