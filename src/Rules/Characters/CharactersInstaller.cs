/*
 * Binds the character factory, the shards manager and the dragon aura's stat source to their
 * interfaces, and CharacterDependencies as itself.
 */
using Game.Battles.Auras;
using Infrastructure.Wiring;

namespace Game.Characters;

sealed class CharactersInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<CharacterDependencies>();
        services.Bind<ICharacterFactory, CharacterFactory>();
        services.Bind<IPlayerShardsManager, PlayerShardsManager>();
        services.Bind<IStatSource, DragonAuraStatSource>();
    }
}
