using Game.Saves;

namespace Game.Migrations;

/// A change of the saved data that is applied once, before the player is created.
public interface IMigration
{
    MigrationId Id { get; }

    /// The version of the game that introduced this change to the format of saves. For information only, since migrations run in the order of their ids.
    string IntroducedInVersion { get; }

    void Apply(PlayerSaveData saveData);
}

/// A migration that is defined by a function. Some functions need the version that wrote the save.
sealed class Migration(MigrationId id, string introducedInVersion, Action<PlayerData, string?> change) : IMigration
{
    public Migration(MigrationId id, string introducedInVersion, Action<PlayerData> change) : this(id, introducedInVersion, (player, _) => change(player)) { }

    public MigrationId Id => id;
    public string IntroducedInVersion => introducedInVersion;
    public void Apply(PlayerSaveData saveData) => change(saveData.playerData, saveData.version);
    public override string ToString() => $"{id}";
}
