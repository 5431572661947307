using Game.Battles.Auras;
using Game.Campaign.Episodes;
using Game.Characters.Growth;
using Game.Characters.Talents;
using Infrastructure.Wiring;

namespace Game.StaticData;

/// Services take of the content what they need.
sealed class ContentInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindMethod(_ => DataLoader.gamesStaticData);
        services.BindMethod(_ => DataLoader.gamesStaticData.Campaign);
        services.BindMethod(_ => DataLoader.GameEconomyData);
        services.BindMethod(_ => DataLoader.gamesStaticData.TalentTrees);
        services.BindMethod(_ => DataLoader.gamesStaticData.PillarsOfPowerConfigObject);
        services.BindMethod(_ => DataLoader.gamesStaticData.ChanceRewards);
        services.BindMethod(_ => DataLoader.gamesStaticData.ProgressiveRewards);
        services.BindMethod(_ => DataLoader.gamesStaticData.Seasons);
        services.BindMethod(_ => DataLoader.gamesStaticData.Colors);
        services.BindMethod(_ => DataLoader.gamesStaticData.RewardsInDiamonds);
        services.BindMethod<IAurasConfig>(_ => DataLoader.gamesStaticData.BattleContent.Auras);
        services.BindMethod(_ => DataLoader.gamesStaticData.Offers.Templates);
        services.BindMethod(_ => DataLoader.gamesStaticData.OfferLayouts);
        services.BindMethod(_ => DataLoader.gamesStaticData.Passes);
        services.BindMethod(_ => DataLoader.gamesStaticData.SceneryStatuses);
        services.Bind<GameConfiguration>();
        services.BindMethod(services => services.Get<GameConfiguration>().offerConfiguration);
        services.BindAll<EpisodeMapLookupService>();
        services.BindAll<CharacterProgressionConfigProvider>();
        services.BindAll<TalentsDataProvider>();
    }
}
