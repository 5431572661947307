namespace Game.Migrations.PostInit;

/// A change of the saved data that is applied once, after the player and the services have been created.
public interface IPostInitMigration
{
    PostInitMigrationId Id { get; }
    string IntroducedInVersion { get; }
    void Apply();
}

/// Provides one feature's changes of the saved data, which can use the feature's services.
public interface IPostInitMigrationProvider
{
    IReadOnlyList<IPostInitMigration> All { get; }
}

/// A migration that runs again with every new build.
public interface IPostInitPermanentMigration
{
    void Apply();
}

sealed class PostInitMigration(PostInitMigrationId id, string introducedInVersion, Action change) : IPostInitMigration
{
    public PostInitMigrationId Id => id;
    public string IntroducedInVersion => introducedInVersion;
    public void Apply() => change();
    public override string ToString() => $"{id}";
}
