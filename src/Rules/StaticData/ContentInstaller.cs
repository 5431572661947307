/*
 * Makes the loaded content available to services, along with parts of it under their own types.
 * The factories take auras, offer templates and the offer configuration from the larger objects
 * that hold them, so these objects must be obtainable from the container too.
 */
using Game.Battles.Auras;
using Game.Battles.Flow;
using Game.Campaign.Episodes;
using Game.Characters.Growth;
using Game.Characters.Talents;
using Game.Offers;
using Infrastructure.Wiring;

namespace Game.StaticData;

/// Registers the content and its parts, so that services can depend on them.
sealed class ContentInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        GameContentLoader.Bind(services);
        services.BindMethod<IAurasConfig>(services => services.Get<BattleRulesConfig>().Auras);
        services.BindMethod(services => services.Get<OfferDataListObject>().Templates);
        services.Bind<GameConfiguration>();
        services.BindMethod(services => services.Get<GameConfiguration>().offerConfiguration);
        services.BindAll<EpisodeMapLookupService>();
        services.BindAll<CharacterProgressionConfigProvider>();
        services.BindAll<TalentsDataProvider>();
    }
}
