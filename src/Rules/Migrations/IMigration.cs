using Game.Saves;

namespace Game.Migrations;

/// Brings a save to a new form, once. There is no player yet.
public interface IMigration
{
    MigrationId Id { get; }
    void Apply(PlayerSaveData saveData);
}
