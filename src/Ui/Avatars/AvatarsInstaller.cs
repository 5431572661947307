/*
 * Binds the interfaces for pooling and preloading heroes to their implementations in the
 * container.
 */
using Infrastructure.Wiring;

namespace Game.Avatars;

sealed class AvatarsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IHeroesMemoryPool, HeroesMemoryPool>();
        services.Bind<IHeroesPreloader, HeroesPreloader>();
    }
}
