using Game.Characters;
using Game.Rewards.Grants;
using Infrastructure.Wiring;

namespace Game.Artifacts;

sealed class ArtifactsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IStatSource, WornArtifacts>();
        services.Bind<IForgeArtifactCapFromSaveProvider, ForgeArtifactCapFromSaveProvider>();
        services.Bind<IArtifactDataProvider, ArtifactDataProvider>();
        services.Bind<IPlayerArtifactsManager, PlayerArtifactsManager>();
        services.Bind<RewardGrant, ArtifactGrant>();
        services.Bind<RewardGrant, GlyphGrant>();
        services.Bind<IArtifactMigrationManager, NoArtifactMigration>();
        services.Bind<IPveRecommendedArtifactsManager, NoRecommendedArtifacts>();
    }
}
