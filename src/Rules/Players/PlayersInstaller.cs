/*
 * Registers the player services with the container, mostly as pairs of an interface and the class
 * that implements it, so that other code can depend on the interface alone.
 */
using Game.Characters;
using Game.Players.Boosts;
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
        // This source combines a player's modifiers with MultiplyType.Sum, whereas
        // PlayerStatSource uses Product, so exchanging the two changes the resulting stats.
        services.Bind<IStatSource, PlayerBonusStatSource>();
        services.Bind<PlayerDependencies>();
        services.Bind<IPlayerFactory, PlayerFactory>();
        services.Bind<IPLayerProgressionConfigProvider, PlayerProgressionConfigProvider>();
        services.Bind<IMostRecentlyUsedPlayerCharactersManager, MostRecentlyUsedPlayerCharactersManager>();
        services.Bind<IMostRecentlyUsedCharactersManager, MostRecentlyUsedCharactersManager>();
        services.Bind<IFeatureCountersService, FeatureCountersService>();
        services.BindAll<ArmyCapSizeManager>();
        services.BindAll<CharacterAutoLocker>();
        services.Bind<IPlayerAssignmentManager, PlayerAssignmentManager>();

        services.Bind<PlayerMessagesManager>();
        services.Bind<SystemMessageHandler>();

        services.Bind<IXpBoostManager, XpBoostManager>();
    }
}
