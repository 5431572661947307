namespace Game.Migrations.PostInit;

/// Brings a save to a new form, once, with the help of the player's services.
public interface IPostInitMigration
{
    PostInitMigrationId Id { get; }
    void Apply();
}

/// Runs with every new build.
public interface IPostInitPermanentMigration
{
    void Apply();
}
