namespace Game.StaticData;

/// Generates content from other tables, such as the levels of a tower. Implementations are found automatically.
public interface IContentGenerator
{
    GameStaticDataContainer Complete(GameStaticDataContainer content);
}
