/*
 * Registers the services for artifacts and glyphs, including their migrations and reward granters,
 * so that other classes receive them through their constructors.
 */
using Game.Artifacts.Selling;
using Game.Migrations.PostInit;
using Game.Rewards.Grants;
using Infrastructure.Wiring;

namespace Game.Artifacts;

sealed class ArtifactsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<EquippedArtifactStatSource>();
        services.Bind<IForgeArtifactCapFromSaveProvider, ForgeArtifactCapFromSaveProvider>();
        services.Bind<IArtifactDataProvider, ArtifactDataProvider>();
        services.BindAll<PlayerArtifactsManager>();
        services.Bind<IArtifactAutoEquipManager, ArtifactAutoEquipManager>();
        services.Bind<ArtifactOperations>();
        services.Bind<ArtifactSellingFilterDialogViewModel>();
        services.Bind<IPveRecommendedArtifactsManager, PveRecommendedArtifactsManager>();
        services.Bind<IGlyphDataProvider, GlyphDataProvider>();
        services.Bind<IPlayerGlyphsManager, PlayerGlyphsManager>();
        // Marked as non-lazy so that it is created without waiting for another class to ask for
        // it.
        services.BindAll<GlyphsUnlockToastListener>().NonLazy();
        services.Bind<ArtifactLinkRepairer>();
        services.Bind<IPostInitMigrationProvider, ArtifactMigrations>();
        // The base type is bound twice, here and for glyphs, so whoever needs it must accept
        // several granters.
        services.Bind<RewardGranterBase, ArtifactGranter>();
        services.Bind<RewardGranterBase, GlyphGranter>();
    }
}
