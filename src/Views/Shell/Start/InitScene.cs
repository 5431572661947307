using Engine;
using Engine.Building;

namespace Game.Shell.Start;

public static class InitScene
{
    public const string Name = "InitScene";

    [Scene(Name)]
    public static GameInitBehavior Build(SceneObject root) => root.Add(new GameInitBehavior());
}
