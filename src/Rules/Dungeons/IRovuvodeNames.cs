namespace Game.Dungeons;

public interface IRovuvodeNames
{
    /// The name in the player's language. Null for a dungeon without a definition.
    string? NameOf(RovuvodeType type);
}
