using Game.Artifacts.Selling;
using Game.Migrations.PostInit;
using Game.Rewards.Grants;
using Infrastructure.Wiring;

namespace Game.Artifacts;

sealed class ArtifactsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<WornArtifacts>();
        services.Bind<IForgeArtifactCapFromSaveProvider, ForgeArtifactCapFromSaveProvider>();
        services.Bind<IArtifactDataProvider, ArtifactDataProvider>();
        services.BindAll<PlayerArtifactsManager>();
        services.Bind<IArtifactAutoEquipManager, ArtifactAutoEquipManager>();
        services.Bind<ArtifactDeeds>();
        services.Bind<ArtifactSellingFilterDialogViewModel>();
        services.Bind<IPveRecommendedArtifactsManager, PveRecommendedArtifactsManager>();
        services.Bind<IGlyphDataProvider, GlyphDataProvider>();
        services.Bind<IPlayerGlyphsManager, PlayerGlyphsManager>();
        services.BindAll<GlyphsUnlockToastListener>().NonLazy();
        services.Bind<ArtifactLinks>();
        services.Bind<IPostInitMigrations, ArtifactMigrations>();
        services.Bind<RewardGrant, ArtifactGrant>();
        services.Bind<RewardGrant, GlyphGrant>();
    }
}
