namespace Game.Dungeons;

public interface IDungeonNameProvider
{
    /// The dungeon's localized name. Null for a dungeon without a definition.
    string? NameOf(RovuvodeType type);
}
