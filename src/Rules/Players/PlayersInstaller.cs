using Game.Artifacts;
using Game.Battles.Auras;
using Game.Characters;
using Game.Inbox;
using Game.Missions;
using Game.PartySelection;
using Game.Pillars;
using Game.Players.Boosts;
using Game.Players.Energy;
using Game.Players.Levels;
using Game.Players.Messages;
using Game.Players.Seasons;
using Game.Players.Statuses;
using Game.Shell;
using Infrastructure.Wiring;

namespace Game.Players;

sealed class PlayersInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<LocalPlayerProvider>();
        services.Bind<CharacterServices>();
        services.Bind<IStatSource, WornArtifacts>();
        services.Bind<IStatSource, PlayerStatuses>();
        services.Bind<IStatSource, DragonAuras>();
        services.Bind<ICharacterFactory, CharacterFactory>();
        services.Bind<PlayerServices>();
        services.Bind<IPlayerFactory, PlayerFactory>();
        services.Bind<IPLayerProgressionConfigProvider, PlayerProgressionConfigProvider>();
        services.Bind<IMostRecentlyUsedPlayerCharactersManager, MostRecentlyUsedPlayerCharactersManager>();
        services.Bind<IMostRecentlyUsedCharactersManager, MostRecentlyUsedCharactersManager>();
        services.Bind<IFeatureCountersService, FeatureCountersService>();
        services.BindAll<ArmyCapSizeManager>();
        services.Bind<IForgeArtifactCapFromSaveProvider, ForgeArtifactCapFromSaveProvider>();
        services.Bind<IPlayerActionsCountManager, PlayerActionsCountManager>();
        services.BindAll<CharacterAutoLocker>();
        services.Bind<IGlobalStatuses, PillarsStatusesProvider>();
        services.Bind<IPlayerShardsManager, PlayerShardsManager>();
        services.Bind<IArtifactDataProvider, ArtifactDataProvider>();
        services.Bind<IPlayerArtifactsManager, PlayerArtifactsManager>();
        services.Bind<IPlayerAssignmentManager, PlayerAssignmentManager>();
        services.Bind<AssignmentRelease>();
        services.Bind<GameFlow>();

        services.Bind<PlayerMessagesManager>();
        services.Bind<SystemMessages>();
        services.BindAll<AutomatedInboxMessagesManager>();

        services.Bind<ISeasonConfigManager, SeasonConfigManager>();
        services.BindAll<SeasonManager>();
        services.BindAll<SeasonFinalizer>();

        services.Bind<EnergyConfiguration>();
        services.Bind<IEnergyManagerProvider, EnergyManagerProvider>();
        services.Bind<IPlayerEnergyNotifier, PlayerEnergyNotifier>();
        services.Bind<IXpBoostManager, XpBoostManager>();
    }
}
