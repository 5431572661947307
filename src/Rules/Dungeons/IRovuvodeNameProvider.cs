namespace Game.Dungeons;

public interface IRovuvodeNameProvider
{
    /// In the player's language; none for a dungeon without a definition.
    string? NameOf(RovuvodeType type);
}
