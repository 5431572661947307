using Game.Artifacts;
using Game.Battles.Auras;
using Game.Characters;
using Game.Players.Boosts;
using Game.Players.Energy;
using Game.Players.Levels;
using Game.Players.Messages;
using Game.Players.Statuses;
using Infrastructure.Wiring;

namespace Game.Players;

sealed class PlayersInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<LocalPlayerProvider>();
        services.Bind<CharacterServices>();
        services.Bind<IStatSource, PlayerStatuses>();
        services.Bind<IStatSource, DragonAuras>();
        services.Bind<ICharacterFactory, CharacterFactory>();
        services.Bind<PlayerServices>();
        services.Bind<IPlayerFactory, PlayerFactory>();
        services.Bind<IPLayerProgressionConfigProvider, PlayerProgressionConfigProvider>();
        services.Bind<IMostRecentlyUsedPlayerCharactersManager, MostRecentlyUsedPlayerCharactersManager>();
        services.Bind<IFeatureCountersService, FeatureCountersService>();
        services.Bind<IPlayerShardsManager, PlayerShardsManager>();
        services.Bind<IPlayerArtifactsManager, PlayerArtifactsManager>();
        services.Bind<PlayerMessagesManager>();
        services.Bind<SystemMessages>();

        services.Bind<EnergyConfiguration>();
        services.Bind<IEnergyManagerProvider, EnergyManagerProvider>();
        services.Bind<IPlayerEnergyNotifier, PlayerEnergyNotifier>();
        services.Bind<IXpBoostManager, XpBoostManager>();
    }
}
