using Game.Saves;

namespace Game.Migrations;

/// Makes a save agree with the content again, which may change with every build.
public interface IPermanentMigration
{
    void Apply(PlayerSaveData saveData);
}
