/*
 * An artifact migration manager that adds no behavior of its own.
 */
namespace Game.Artifacts;

public sealed class NoArtifactMigration : IArtifactMigrationManager;
