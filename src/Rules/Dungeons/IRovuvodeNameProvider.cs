namespace Game.Dungeons;

public interface IRovuvodeNameProvider
{
    /// The localized name. Null for a dungeon without a definition.
    string? NameOf(RovuvodeType type);
}
