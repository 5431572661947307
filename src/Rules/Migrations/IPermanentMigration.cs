using Game.Saves;

namespace Game.Migrations;

/// Adapts a save to the current content. Runs again whenever the content has changed.
public interface IPermanentMigration
{
    void Apply(PlayerSaveData saveData);
}
