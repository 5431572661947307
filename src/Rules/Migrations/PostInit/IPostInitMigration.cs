namespace Game.Migrations.PostInit;

/// Brings a save to a new form, once, with the help of the player's services.
public interface IPostInitMigration
{
    PostInitMigrationId Id { get; }
    string IntroducedInVersion { get; }
    void Apply();
}

/// Those of one feature, which knows its services.
public interface IPostInitMigrationProvider
{
    IReadOnlyList<IPostInitMigration> All { get; }
}

/// Runs with every new build.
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
