/*
 * Registers the runner of the post-init migrations with the provider and the permanent migrations
 * that it receives as lists. The runner is bound as non-lazy, so it is created without another
 * service asking for it.
 */
using Game.Migrations.PostInit;
using Infrastructure.Wiring;

namespace Game.Migrations;

sealed class MigrationsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<PostInitMigrationsRunner>().NonLazy();
        services.Bind<IPostInitMigrationProvider, PlayerMigrations>();
        services.Bind<IPostInitPermanentMigration, VerifyAndFixArtifactStats>();
        services.Bind<IPostInitPermanentMigration, PveEnemyArtifactsCacheClearPostInitPermanentMigration>();
        services.Bind<IPostInitPermanentMigration, VerifyAndFixVazovidiCyclesData>();
    }
}
