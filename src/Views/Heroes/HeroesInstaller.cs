using Game.Heroes.Book;
using Game.Heroes.Lists;
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Heroes;

sealed class HeroesInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<HeroCardUIController>();
        services.Bind<CharacterCards>();
        services.BindAll<NoBookOfHeroes>();
    }
}
