namespace Game.StaticData;

/// Makes out of the tables that are written what nobody writes by hand, such as the levels of a ladder. It is found by its type.
public interface IContentGenerator
{
    GameStaticDataContainer Complete(GameStaticDataContainer content);
}
