using Game.Saves;

namespace Game.Migrations;

/// Brings a save to a new form, once. There is no player yet.
public interface IMigration
{
    MigrationId Id { get; }

    /// Only tells how old it is: they run in the order of their numbers.
    string IntroducedInVersion { get; }

    void Apply(PlayerSaveData saveData);
}

/// A row of the list: a number, and what changes in the save. Some need to know which version wrote it.
sealed class Migration(MigrationId id, string introducedInVersion, Action<PlayerData, string?> change) : IMigration
{
    public Migration(MigrationId id, string introducedInVersion, Action<PlayerData> change) : this(id, introducedInVersion, (player, _) => change(player)) { }

    public MigrationId Id => id;
    public string IntroducedInVersion => introducedInVersion;
    public void Apply(PlayerSaveData saveData) => change(saveData.playerData, saveData.version);
    public override string ToString() => $"{id}";
}
